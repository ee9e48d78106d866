/** The button of this tab opens the log over the others, so there is nothing to render here. */
export default function LogTabPlaceholder() {
  return null;
}
