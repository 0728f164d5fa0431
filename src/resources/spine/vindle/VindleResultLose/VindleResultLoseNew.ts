import { lost, outcome } from '../../outcome';

export default outcome({ play: lost });
