import { config } from '../../shared/config';

/** Whether the operator's own key signed the text (Ed25519). A build without a public key trusts nobody. */
export async function isSigned(text: string, signature: string): Promise<boolean> {
  if (!config.updatePublicKey) return false;
  // Only phones that find an update need this; it also works where a page may not use the browser's own.
  const { ed25519 } = await import('@noble/curves/ed25519.js');
  try {
    return ed25519.verify(fromHex(signature), new TextEncoder().encode(text), fromHex(config.updatePublicKey));
  } catch {
    return false;
  }
}

function fromHex(digits: string): Uint8Array {
  return Uint8Array.from(digits.trim().match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
}
