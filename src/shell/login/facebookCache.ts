import { host } from '../../platform/host';
import { decryptFromBase64, encryptToBase64 } from '../../shared/CrytoUtil';
import { config } from '../../shared/config';

/** Facebook's last answer, kept sealed in a phone's files so that a Facebook that is down locks nobody out. */
const FILES = { id: 'fbidCache', token: 'fbTokenCache' } as const;

export function keepFacebook(what: keyof typeof FILES, value: string | undefined): void {
  if (!value || !config.cacheKey) return;
  host.files?.write(FILES[what], encryptToBase64(value + config.cacheMarker, config.cacheKey));
}

/** An empty text when nothing was kept, or nothing that this build sealed. */
export function keptFacebook(what: keyof typeof FILES): string {
  const sealed = host.files?.exists(FILES[what]) ? host.files.read(FILES[what]) : undefined;
  if (!sealed || !config.cacheKey) return '';
  const opened = decryptFromBase64(sealed, config.cacheKey);
  const end = opened.lastIndexOf(config.cacheMarker);
  // A single letter is neither an id nor a token.
  return end > 1 ? opened.slice(0, end) : '';
}

export function forgetFacebook(): void {
  for (const file of Object.values(FILES)) {
    if (host.files?.exists(file)) host.files.remove(file);
  }
}
