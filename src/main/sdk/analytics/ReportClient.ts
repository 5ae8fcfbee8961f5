/*
 * Turns each analytics call into a numbered report, queues it and posts the queue in batches.
 * `start` must come first, because adding a report reads the options. A single sending loop
 * empties the queue: it waits, posts the oldest batch and removes it only once the receiver is
 * done with it. Account and super properties are copied into a report when it is made, so later
 * changes don't affect reports already queued.
 */
import { Core } from '#main/core/Core';
import { StringUtil } from '#main/core/util/StringUtil';
import { HttpProto, JSON_TYPE } from '#main/net/http/HttpProto';
import type { AnalyticsClient, AnalyticsOptions, Properties } from '#main/sdk/analytics/AnalyticsClient';
import { type Report, ReportQueue } from '#main/sdk/analytics/ReportQueue';

const BATCH = 50;
/** How long reports gather before they are sent together. */
const GATHER_MS = 10_000;
const LONGEST_PAUSE_MS = 300_000;
/** The receiver understood the request and will never take these reports. */
const REFUSED = /^(400|413|422) /;

/** Sends reports to the receiver in batches. After a failure it tries again, less and less often. */
export class ReportClient implements AnalyticsClient {
  private readonly queue = new ReportQueue();
  /**
   * Together with `number`, this identifies a report within one run of the client. Both stay the
   * same when a batch is sent again.
   */
  private readonly run = StringUtil.guid();
  private options: AnalyticsOptions;
  private account = '';
  private superProperties: Properties = {};
  private count = 0;
  private pauseMs = GATHER_MS;
  private isSending = false;

  start(options: AnalyticsOptions): void {
    if (!/^https?:\/\//.test(options.url)) throw new Error(`${options.url} is no web address`);
    this.options = options;
    HttpProto.jsonUrls.add(options.url);
    // Sends whatever the queue already holds; if it is empty, the loop ends at once.
    void this.send();
  }

  setAccount(id: string): void {
    this.account = id;
  }

  track(name: string, properties: Properties): void {
    // An event's own property wins over a super property of the same name, because it is spread
    // last.
    this.add({ kind: 'event', name, properties: { ...this.superProperties, ...properties } });
  }

  setSuperProperties(properties: Properties): void {
    Object.assign(this.superProperties, properties);
  }

  clearSuperProperties(): void {
    this.superProperties = {};
  }

  setUser(properties: Properties): void {
    this.add({ kind: 'set', properties });
  }

  setUserOnce(properties: Properties): void {
    this.add({ kind: 'setOnce', properties });
  }

  addToUser(properties: Properties): void {
    this.add({ kind: 'add', properties });
  }

  private add(content: Pick<Report, 'kind' | 'name' | 'properties'>): void {
    const report = {
      run: this.run,
      number: ++this.count,
      time: new Date().toISOString(),
      account: this.account || undefined,
      ...content,
    };
    if (this.options.isLogged) console.log('[ReportClient>add]>>', report);
    this.queue.add(report);
    void this.send();
  }

  /** Runs until the queue is empty. */
  private async send(): Promise<void> {
    // One loop is enough: it checks the queue again after each batch and so picks up reports added
    // in the meantime. A second loop would post the same batch twice.
    if (this.isSending) return;
    this.isSending = true;
    while (!this.queue.isEmpty) {
      // The wait comes before the first batch too, so that reports made close together share a
      // request.
      await new Promise((resolve) => setTimeout(resolve, this.pauseMs));
      const batch = this.queue.first(BATCH);
      const isDone = await this.post(batch);
      if (isDone) this.queue.remove(batch);
      // Repeated failures give pauses of 10, 20, 40, 80, 160 and then 300 seconds, where the cap
      // replaces 320. One success returns to 10.
      this.pauseMs = isDone ? GATHER_MS : Math.min(this.pauseMs * 2, LONGEST_PAUSE_MS);
    }
    this.isSending = false;
  }

  /** Resolves to whether the receiver is done with the reports. */
  private post(reports: Report[]): Promise<boolean> {
    const { url, appId } = this.options;
    return new Promise((resolve) => {
      // A message starting with "413 " counts as done, so the batch is dropped rather than
      // blocking the queue. One starting with "500 " gives false, and the batch stays for another
      // try.
      const end = (error: Error | null) => resolve(!error || REFUSED.test(error.message));
      Core.http.post(url, end, { appId, reports }, null, { 'Content-Type': JSON_TYPE });
    });
  }
}
