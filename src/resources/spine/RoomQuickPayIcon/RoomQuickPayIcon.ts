import { barIcon } from '../icons';

export default barIcon('icon/shop', 5, 'play');
