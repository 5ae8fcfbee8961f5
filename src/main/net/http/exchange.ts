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
    const data = await textOf(response);
    return { status, type: response.type, data: response.status === 200 ? data : undefined };
  } catch {
    return { status, failure: limit.signal.aborted ? 'timeout' : 'network error' };
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Reads what `response.text()` would, without its delay: in Firefox that method needs the page's thread even in a
 * worker, and takes a second or more while the page is busy drawing.
 */
async function textOf({ body }: Response): Promise<string> {
  const reader = body?.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (let part = await reader?.read(); part?.value; part = await reader?.read())
    text += decoder.decode(part.value, { stream: true });
  return text + decoder.decode();
}
