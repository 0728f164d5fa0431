/** Between the field and the keys, in screen pixels. */
const GAP = 8;

/** A phone's keyboard lies over the lower half of the page: the picture moves up until the field in use is seen. */
export function liftAboveKeyboard(picture: HTMLElement): void {
  const { visualViewport: seen } = globalThis;
  let lift = 0;
  const follow = () => {
    const field = picture.querySelector<HTMLElement>('input:focus, textarea:focus');
    const bottom = field ? field.getBoundingClientRect().bottom + lift + GAP : 0;
    lift = Math.max(0, bottom - seen!.offsetTop - seen!.height);
    picture.style.translate = `0 ${-lift}px`;
  };
  seen?.addEventListener('resize', follow);
  seen?.addEventListener('scroll', follow);
}
