import { computed, signal } from '@angular/core';
import { prefersReducedMotion } from '../../utils/display-settings';

/** The rising curve of the intensity picker: start, two control points, end. */
const CURVE = [
  { x: 10, y: 290 },
  { x: 170, y: 260 },
  { x: 410, y: 170 },
  { x: 490, y: 10 },
];

/** Along the curve, from 0 to 1. */
const STOPS = [0.08, 0.424, 0.94];
const STEP_PER_FRAME = 0.031;

export const CURVE_PATH = CURVE.map(({ x, y }, index) => `${['M', 'C'][index] ?? ''}${x} ${y}`).join(' ');

export function getBezierXY(t: number): { x: number; y: number } {
  const weights = [(1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t ** 2 * (1 - t), t ** 3];
  const along = (axis: 'x' | 'y') => CURVE.reduce((sum, point, index) => sum + weights[index] * point[axis], 0);
  return { x: along('x'), y: along('y') };
}

/** The knob on that curve. It is nowhere until it has been given a stop. */
export class Knob {
  readonly currentPoint = signal<number | undefined>(undefined);
  readonly position = computed(() => {
    const point = this.currentPoint();
    return point === undefined ? undefined : getBezierXY(point);
  });

  private frame = 0;

  /** Glides there, unless it comes from nowhere or the user wants no motion. */
  moveTo(index: number): void {
    this.halt();
    const from = this.currentPoint();
    const target: number | undefined = STOPS[index];
    if (from === undefined || target === undefined || prefersReducedMotion()) {
      this.currentPoint.set(target);
    } else {
      this.animate(from, target);
    }
  }

  halt(): void {
    cancelAnimationFrame(this.frame);
  }

  /** It rests where a step has carried it past the stop. */
  private animate(from: number, target: number): void {
    this.frame = requestAnimationFrame(() => {
      const isRising = from < target;
      const point = from + (isRising ? STEP_PER_FRAME : -STEP_PER_FRAME);
      this.currentPoint.set(point);
      if (isRising ? point < target : point >= target) {
        this.animate(point, target);
      }
    });
  }
}
