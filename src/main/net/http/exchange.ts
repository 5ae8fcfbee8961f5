/** How a transfer ended. */
export interface Outcome {
  /** The code and text of the response's status, or "0" if there was no response. */
  status: string;
  type?: ResponseType;
  /** Only with status 200. */
  data?: string;
  failure?: 'timeout' | 'network error';
}

/** Never rejects. */
export async function exchange(url: string, init: RequestInit, limitMs: number): Promise<Outcome> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), limitMs);
  let status = '0';
  try {
    const response = await fetch(url, { ...init, signal: limit.signal });
    status = `${response.status} ${response.statusText}`;
    const data = await response.text();
    return { status, type: response.type, data: response.status === 200 ? data : undefined };
  } catch {
    return { status, failure: limit.signal.aborted ? 'timeout' : 'network error' };
  } finally {
    clearTimeout(timer);
  }
}
