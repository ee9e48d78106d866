import { untilOpen } from './shut';

let region: HTMLElement | undefined;

export const announce = (text: string): void => void untilOpen().then(() => say(text));

function say(text: string): void {
  const line = document.createElement('p');
  line.textContent = text;
  const place = (region ??= addRegion());
  setTimeout(() => place.append(line), 100); // a region that has only just come is not listened to yet
  setTimeout(() => line.remove(), 5_000); // nobody should come across it later
}

/** Heard, not seen. */
function addRegion(): HTMLElement {
  const added = document.createElement('div');
  added.setAttribute('aria-live', 'polite');
  added.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(added);
  return added;
}
