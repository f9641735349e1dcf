export interface KeyServiceAddress {
  host: string;
  port: number;
  /** Where the same lines travel over HTTP, for a browser, which has no sockets. */
  bridge: string;
}
