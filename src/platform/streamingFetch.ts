/** A request whose answer can be read while it arrives. The phone's own fetch waits for the end. */
export { fetch as streamingFetch } from 'expo/fetch';
