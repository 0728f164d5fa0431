import type { World } from '../harness/World';
import { openChat } from './chat';

export const at = 0.3;

export async function show(app: World): Promise<void> {
  openChat();
  await app.run(0.4);
  await app.tap('tab1');
}
