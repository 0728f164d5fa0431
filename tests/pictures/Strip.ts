const COLUMNS = 3;
const SIZE = 0.6;

/** Pictures of the same thing at different moments, side by side: the way to look at movement. */
export class Strip {
  private readonly game = document.querySelector<HTMLCanvasElement>('#game canvas')!;
  private readonly sheet = document.createElement('canvas');
  private readonly width = innerWidth * SIZE;
  private readonly height = innerHeight * SIZE;
  private count = 0;

  constructor(pictures: number) {
    this.sheet.width = this.width * Math.min(COLUMNS, pictures);
    this.sheet.height = this.height * Math.ceil(pictures / COLUMNS);
    this.sheet.id = 'strip';
    this.sheet.style.cssText = 'position: absolute; inset: 0; z-index: 9; background: #16051f';
    document.body.append(this.sheet);
  }

  /** What the game has just drawn. */
  add(title: string): void {
    const x = (this.count % COLUMNS) * this.width;
    const y = Math.floor(this.count / COLUMNS) * this.height;
    const pen = this.sheet.getContext('2d')!;
    pen.drawImage(this.game, x, y, this.width, this.height);
    pen.font = 'bold 16px sans-serif';
    pen.fillStyle = '#fff';
    pen.fillText(title, x + this.width / 2 - 20, y + 18);
    this.count++;
  }
}
