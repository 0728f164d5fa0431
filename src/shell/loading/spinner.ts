import type { Node, NodeOptions } from '../../engine';
import { picture } from '../../kit';
import { MiniLoading } from './MiniLoading';

/** The spinner that windows switch on while a request or picture is pending. */
export function spinner(options: NodeOptions = {}): Node {
  return picture('kit/spinner', { name: 'mini_loading', active: false, ...options, components: [new MiniLoading()] })
    .node;
}
