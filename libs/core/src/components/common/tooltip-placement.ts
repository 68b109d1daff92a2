export type TooltipPosition = 'top' | 'right' | 'bottom' | 'left' | 'none';

export interface Size {
  width: number;
  height: number;
}

export interface Placement {
  box: Partial<Record<'top' | 'right' | 'bottom' | 'left' | 'transform', string>>;
  arrow: Placement['box'] & { display?: string };
}

export const UNPLACED: Placement = { box: {}, arrow: {} };

/** Between the box and what it points at. */
const GAP = 20;
const HALF_ARROW = 9;

const px = (length: number) => `${Math.round(length)}px`;

/** Keeps the arrow off the box's round corners. */
function adjustPercentage(share: number): number {
  return (share * (94 - 6) + 6) / 100;
}

/** A coordinate in pixels; NaN where it is missing or not inside the frame. */
export function toPixels(value: number | null | undefined, units: string | null | undefined, length: number): number {
  const pixels = units === '%' ? (Number(value) / 100) * length : Number(value);
  return pixels > 0 && pixels < length ? pixels : NaN;
}

function chooseSide(alignment: string | null | undefined, x: number, y: number, frame: Size): string {
  if (Number.isNaN(x + y)) {
    return 'center';
  }
  if (!alignment || alignment === 'auto-v') {
    return y > frame.height / 2 ? 'top' : 'bottom';
  }
  if (alignment === 'auto-h') {
    return x > frame.width / 2 ? 'left' : 'right';
  }
  return alignment;
}

/** The box beside a point of the frame. The nearer the point is to an edge, the more the box reaches away from it. */
export function calculateTooltipProperties(
  alignment: string | null | undefined,
  x: number,
  y: number,
  { width, height }: Size,
  frame: Size,
): Placement {
  const across = width * adjustPercentage(x / frame.width);
  const down = height * adjustPercentage(y / frame.height);

  switch (chooseSide(alignment, x, y, frame)) {
    case 'left':
      return {
        box: { left: px(x - width - GAP), top: px(y - down) },
        arrow: { top: px(down - HALF_ARROW), left: '100%', transform: 'translateX(-100%) rotate(180deg)' },
      };
    case 'right':
      return { box: { left: px(x + GAP), top: px(y - down) }, arrow: { top: px(down - HALF_ARROW), right: '100%' } };
    case 'top':
      return {
        box: { left: px(x - across), top: px(y - height - GAP) },
        arrow: { left: px(across - HALF_ARROW), top: '100%', transform: 'translateY(-50%) rotate(-90deg)' },
      };
    case 'bottom':
      return {
        box: { left: px(x - across), top: px(y + GAP) },
        arrow: { left: px(across - HALF_ARROW), bottom: '100%', transform: 'translateY(50%) rotate(90deg)' },
      };
    case 'center':
      return { box: { left: '50%', top: '50%', transform: 'translate(-50%, -50%)' }, arrow: { display: 'none' } };
    default:
      return UNPLACED;
  }
}

/** The box beside its own host; "none" puts it across the host's top edge. The style sheet places the arrow. */
export function positionTooltipRelationally(
  position: TooltipPosition | null | undefined,
  { width, height }: Size,
): Placement {
  const centred = { left: '50%', transform: 'translateX(-50%)' };
  const boxes = {
    top: { top: px(-height - GAP), ...centred },
    right: { top: px(-GAP), right: px(-width - GAP) },
    bottom: { bottom: px(-height - GAP), ...centred },
    left: { top: px(-GAP), left: px(-width - GAP) },
    none: { top: px(-(height + GAP) / 2), ...centred },
  };
  return { box: (position && boxes[position]) ?? {}, arrow: {} };
}
