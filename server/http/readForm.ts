/*
 * Reads a request's body into memory, up to a limit, and sorts what it holds into text fields and
 * uploaded files. An empty body gives two empty records.
 */
import type { IncomingMessage } from 'node:http';
import { readFormText } from '../../src/shared/urlText';
import type { UploadedFile } from '../web/messages';

const IN_PARTS = 'multipart/form-data';
const LARGEST_BODY = 8 * 1024 * 1024;

export class TooLarge extends Error {}

export interface Form {
  form: Record<string, string>;
  files: Record<string, UploadedFile>;
}

/** The fields of a posted form: browsers send it in parts, phones as one line of text. */
export async function readForm(message: IncomingMessage): Promise<Form> {
  const result: Form = { form: {}, files: {} };
  const body = await readBody(message);
  if (!body.length) return result;
  const type = message.headers['content-type'];
  if (!type?.startsWith(IN_PARTS)) return { ...result, form: readFormText(new TextDecoder().decode(body)) };
  // Response does the parsing and needs the original header, which names the boundary between the
  // parts. Of two fields with the same name the last one stays.
  for (const [name, value] of await new Response(body, { headers: { 'content-type': type } }).formData()) {
    if (typeof value === 'string') result.form[name] = value;
    else {
      const bytes = new Uint8Array(await value.arrayBuffer());
      result.files[name] = { name: value.name, type: value.type, bytes };
    }
  }
  return result;
}

async function readBody(message: IncomingMessage): Promise<Uint8Array<ArrayBuffer>> {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of message as AsyncIterable<Buffer>) {
    length += chunk.length;
    // Counted as the bytes arrive, so reading stops at the first chunk past 8 MiB instead of after
    // the whole body.
    if (length > LARGEST_BODY) throw new TooLarge(`The body is larger than ${LARGEST_BODY} bytes`);
    chunks.push(chunk);
  }
  return new Uint8Array(Buffer.concat(chunks));
}
