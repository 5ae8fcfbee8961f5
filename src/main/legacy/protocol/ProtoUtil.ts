export class ProtoUtil {
  /** Under this name `Core.message` tells of an answer or a push. */
  static eventName(id: number): string {
    return `Protocol_${id}`;
  }
}
