import { magic } from '../../magic';

export default magic(11, { pieces: ['gift/pile-of-poo'] });
