import { g } from '../../core/context';
import { fill } from '../../core/lang/fill';
import { Component, display, type EditBox, Node } from '../../engine';
import { clock } from '../../shared/clock';
import { config } from '../../shared/config';

const PRESSES = 10;
const SHORTEST_PRESS = 30;
const LONG_PRESS = 1000;
const ABOVE_ALL = 99_999;

/**
 * Lets testers choose the servers: ten presses on the upper left corner open a box for a command. The build's settings
 * name the commands; without any there is no box.
 */
export class CommandBox extends Component {
  private presses = 0;
  private pressedAt = 0;
  private editBox?: EditBox;

  /** `build` makes the box; players never need one. */
  constructor(private readonly build: () => { node: Node; editBox: EditBox }) {
    super();
  }

  override onLoad(): void {
    if (config.stopTestPassword || Object.values(config.environmentCommands).some(Boolean)) this.addButton();
  }

  gmCmdSubClick(): void {
    const command = this.editBox?.text ?? '';
    const [environment] = Object.entries(config.environmentCommands).find(([, text]) => text && text === command) ?? [];
    if (environment && g.selectEnvDomain(environment)) {
      g.http.init();
      this.finish(fill(g.lang.getContent('gmCmd.readyEnterEnvSuccess'), { enviroment: environment }));
    } else if (g.checkPwd(command)) {
      g.stopTestPwd = true;
      this.finish(g.lang.getContent('gmCmd.stopTestPwdCorrect'));
    } else g.tell('gmCmd.inputCorrectConduct');
  }

  private addButton(): void {
    const corner = new Node({
      name: 'gmBtn',
      x: -display.width / 2 + 90,
      y: display.height / 2 - 50,
      width: 180,
      height: 100,
      opacity: 0,
    });
    corner.on('start', (event) => {
      event.stop();
      this.pressedAt = clock.now();
    });
    corner.on('end', (event) => {
      event.stop();
      this.countPress(clock.now() - this.pressedAt);
    });
    this.node.addChild(corner, ABOVE_ALL);
  }

  /** A touch as short as a machine's starts the count again, a long press doesn't count. */
  private countPress(duration: number): void {
    if (duration <= SHORTEST_PRESS) this.presses = 0;
    else if (duration < LONG_PRESS) this.presses++;
    if (this.presses < PRESSES) return;
    this.presses = 0;
    this.open();
  }

  private open(): void {
    this.close();
    const { node, editBox } = this.build();
    this.editBox = editBox;
    this.node.addChild(node);
  }

  private close(): void {
    this.editBox?.node.parent?.destroy();
    this.editBox = undefined;
  }

  private finish(tip: string): void {
    g.ui.showTopTip(tip);
    this.close();
  }
}
