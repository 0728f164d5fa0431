import { barIcon } from '../icons';

export default barIcon('icon/ratio', 1, 'play');
