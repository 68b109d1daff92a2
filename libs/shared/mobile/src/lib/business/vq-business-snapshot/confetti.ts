const ORIGIN_PX = { x: 135, y: 45 };

/** One burst over the page: flakes, stars, and strips for ribbons. */
export async function burstConfetti(): Promise<void> {
  const { default: confetti } = await import('canvas-confetti');
  const burst = {
    angle: 20,
    startVelocity: 25,
    colors: ['#65CADD', '#BB7EB6'],
    origin: { x: ORIGIN_PX.x / innerWidth, y: ORIGIN_PX.y / innerHeight },
    // above Ionic's modals
    zIndex: 30_000,
    disableForReducedMotion: true,
  };
  void confetti({ ...burst, particleCount: 70 });
  void confetti({ ...burst, particleCount: 10, shapes: ['star'] });
  void confetti({ ...burst, particleCount: 5, shapes: [confetti.shapeFromPath('M0 0h2v14H0z')], scalar: 2 });
}
