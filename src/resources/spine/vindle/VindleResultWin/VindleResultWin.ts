import { outcome, won } from '../../outcome';

export default outcome({ play: won });
