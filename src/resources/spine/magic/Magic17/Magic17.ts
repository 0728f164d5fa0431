import { magic } from '../../magic';

export default magic(17, { pieces: ['effect/puff', 'magic/magic_icon_17'] });
