import { Component, call, delay, repeatForever, rotateBy, sequence } from '../../engine';

const HIDDEN_FOR = 0.2;

/** The small spinner of a pending request or picture: short waits never show it. */
export class MiniLoading extends Component {
  override onEnable(): void {
    const { node } = this;
    node.opacity = 0;
    node.run(
      sequence(
        delay(HIDDEN_FOR),
        call(() => {
          node.opacity = 255;
        }),
      ),
    );
    node.run(repeatForever(rotateBy(0.6, 180)));
  }

  override onDisable(): void {
    this.node.stopAllActions();
  }
}
