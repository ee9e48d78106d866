export interface SharedText {
  message: string;
  title?: string;
  url?: string;
}

/** The message with its link on a line below, unless it names the link already. */
export const withLink = ({ message, url }: SharedText): string =>
  !url || message.includes(url) ? message : `${message}\n${url}`;
