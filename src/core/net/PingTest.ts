import { host, type Socket } from '../../platform/host';
import { CLI_HEART_BEAT, framePacket, openFrame, SVR_HEART_BEAT } from '../../protocol';
import { clock, type TimerId } from '../../shared/clock';
import { g } from '../context';

const PROBE_PERIOD = 5000;
const LENGTH = 60_000;
const LOST_AFTER = 3;
const LOST_DELAY = 20_000;

/**
 * Measures how a proxy is reached from here, when the operator asks: probes on a socket of their own for a minute, the
 * results into the diagnostic log. One test runs at a time.
 */
class PingTest {
  private ip = '';
  private port = 0;
  private socket?: Socket;
  private probes?: TimerId;
  private sent = 0;
  private answered = 0;

  start(ip: string, port: number): void {
    if (this.socket) return;
    Object.assign(this, { ip, port, sent: 0, answered: 0 });
    this.socket = host.socket(`${ip.includes('://') ? ip : `ws://${ip}`}:${port}`, {
      onOpen: () => this.run(),
      onMessage: (frame) => this.receive(frame),
      onError: () => this.end(() => g.analyser.logProxyTestError(ip, port, clock.now())),
      onClose: () => this.end(() => g.analyser.logProxyTestClose(ip, port, clock.now())),
    });
  }

  private run(): void {
    const { socket } = this;
    this.probes = clock.every(PROBE_PERIOD, () => this.probe());
    clock.after(LENGTH, () => {
      g.analyser.upload();
      socket?.close();
    });
  }

  private probe(): void {
    const body = CLI_HEART_BEAT.write({ sequence: this.sent, time: clock.now() });
    this.socket?.send(framePacket(CLI_HEART_BEAT, body));
    this.sent++;
    if (this.sent - this.answered < LOST_AFTER) return;
    this.log(LOST_DELAY);
    this.answered = this.sent - 1;
  }

  private receive(frame: Uint8Array): void {
    const opened = openFrame(frame);
    if (opened?.head.cmdCode !== SVR_HEART_BEAT.command) return;
    const { record } = SVR_HEART_BEAT.read(opened.body);
    if (!record) return;
    this.answered = record.sequence;
    this.log(clock.now() - record.time);
  }

  private log(delay: number): void {
    g.analyser.logPingTest(this.ip, this.port, delay, Math.floor(clock.now() / 1000));
  }

  /** An error is followed by a close, which has nothing to add. */
  private end(report: () => void): void {
    if (!this.socket) return;
    this.socket = undefined;
    clock.clear(this.probes);
    report();
  }
}

export const pingTest = new PingTest();
