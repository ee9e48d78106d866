const EVENT_MARK = 'data: ';

/**
 * Reads server-sent events while they arrive and hands each to `handle`, until that answers true or the body ends.
 * An event counts when its line is complete. Other lines are skipped, and so is one that can't be read.
 */
export async function readEvents<Event>(
  body: ReadableStream<Uint8Array>,
  handle: (event: Event) => boolean,
): Promise<void> {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  let unfinishedLine = '';

  for (;;) {
    const { done, value } = await reader.read();
    if (done) return;

    // a character may be cut in half between two chunks; as a stream, the decoder joins it
    const lines = (unfinishedLine + decoder.decode(value, { stream: true })).split('\n');
    unfinishedLine = lines.pop()!;
    if (lines.some((line) => isLastEvent(line, handle))) {
      reader.cancel().catch(() => {}); // nothing more is wanted, whether the connection still stands or not
      return;
    }
  }
}

function isLastEvent<Event>(line: string, handle: (event: Event) => boolean): boolean {
  if (!line.startsWith(EVENT_MARK)) return false;
  try {
    return handle(JSON.parse(line.slice(EVENT_MARK.length)) as Event);
  } catch {
    return false;
  }
}
