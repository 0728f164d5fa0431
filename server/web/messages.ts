/** A web request, already taken apart. */
export interface WebRequest {
  method: string;
  /** Without the query, beginning with "/". */
  path: string;
  query?: Record<string, string>;
  form?: Record<string, string>;
  files?: Record<string, UploadedFile>;
  /** Names in small letters. */
  headers?: Record<string, string | undefined>;
}

export interface UploadedFile {
  name: string;
  type: string;
  bytes: Uint8Array;
}

export interface WebReply {
  status: number;
  type: string;
  body: string | Uint8Array;
  /** Changes with the content: who has this version needn't load it again. */
  version?: string;
}
