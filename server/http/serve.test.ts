/*
 * Runs serve on real local ports and talks to it through fetch and ws, to cover body formats, the
 * choice of a port, and packets and clients that misbehave. The last two tests replace
 * operator.connect, so they watch the socket handling without any game behind it. Each test closes
 * its servers at the end, since an open one would keep its port.
 */
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { CLI_HEART_BEAT, framePacket, openFrame, SVR_HEART_BEAT } from '../../src/protocol';
import { writeFormText } from '../../src/shared/urlText';
import { signInForm, startOperator } from '../testing/startOperator';
import { serve } from './serve';

test('a browser, a phone and a socket reach the operator; a port in use makes way', async () => {
  const { operator } = startOperator();
  const first = await serve(operator, { host: '127.0.0.1', port: 18_400 });
  // Asks for the port that first really got, which may already be above 18400, so a clash is
  // certain.
  const second = await serve(operator, { host: '127.0.0.1', port: Number(new URL(first.address).port) });
  try {
    expect(second.address).not.toBe(first.address);
    const address = `${second.address}api/users/login`;
    // Ampersand, quotes, an accent and an emoji have to survive both encodings; the equal uids
    // below show that both were read as the same sign-in.
    const fields = Object.entries(signInForm('kunci & "é" 🎲')).map(([name, value]) => [name, String(value)]);
    const parts = new FormData();
    for (const [name, value] of fields) parts.append(name!, value!);
    const browser = await (await fetch(address, { method: 'POST', body: parts })).json();
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded;' };
    const line = writeFormText(Object.fromEntries(fields));
    const phone = await (await fetch(address, { method: 'POST', body: line, headers })).json();
    expect(browser).toMatchObject({ ret: 0, uid: phone.uid });

    const [{ ip, port }] = browser.wsproxy;
    const socket = new WebSocket(`${ip}:${port}`);
    await new Promise((open) => socket.once('open', open));
    socket.send(framePacket(CLI_HEART_BEAT, CLI_HEART_BEAT.write({ sequence: 4, time: 5 })));
    const answer = await new Promise<Buffer>((arrive) => socket.once('message', arrive));
    expect(SVR_HEART_BEAT.read(openFrame(answer)!.body).record).toEqual({ sequence: 4, time: 5 });
  } finally {
    await Promise.all([first.close(), second.close()]);
  }
});

test('a packet that breaks something is the only one that is lost', async () => {
  const { operator } = startOperator();
  const heard: number[] = [];
  const receive = ([first]: Uint8Array) => {
    heard.push(first!);
    if (first === 1) throw new Error('broken');
  };
  operator.connect = () => ({ receive, closed() {} });
  const { address, close } = await serve(operator, { host: '127.0.0.1', port: 18_400 });
  const socket = new WebSocket(address.replace('http', 'ws'));
  await new Promise((open) => socket.once('open', open));
  for (const first of [1, 2]) socket.send(Uint8Array.of(first));
  // The 2 is heard only if the error thrown for the 1 left the listener working.
  await vi.waitFor(() => expect(heard).toEqual([1, 2]));
  await close();
});

test('a client that reads nothing is let go, and keeps nobody waiting', async () => {
  const { operator } = startOperator();
  const gone = vi.fn();
  const flood = new Uint8Array(64 * 1024);
  let send: (bytes: Uint8Array) => void = () => {};
  operator.connect = (client) => {
    send = client.send;
    return { receive() {}, closed: gone };
  };
  const { address, close } = await serve(operator, { host: '127.0.0.1', port: 18_400 });
  const socket = new WebSocket(address.replace('http', 'ws'));
  await new Promise((open) => socket.once('open', open));
  socket.pause();
  // About 31 MiB in all, far above the 1 MiB backlog that serve allows; with the reader paused,
  // the bytes pile up on the server's side.
  for (let sent = 0; sent < 500; sent++) send(flood);
  // Called once, although the sends go on after the connection was cut.
  await vi.waitFor(() => expect(gone).toHaveBeenCalledOnce());
  await close();
});
