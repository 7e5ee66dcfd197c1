import type { DonutData, DonutModel } from './donut-model';

export interface PlacedCaptions {
  position: 'TOP' | 'RIGHT' | 'LEFT' | 'BOTTOM';
  datas: readonly DonutData[];
}

interface Places {
  before?: PlacedCaptions;
  after?: PlacedCaptions;
  under?: PlacedCaptions;
}

/** An entry without an amount has no caption; one with 0 does. */
const hasCaption = ({ showInCaptions = true, showWhenEmpty, amount }: DonutData): boolean =>
  showInCaptions && (showWhenEmpty || (amount !== undefined && (amount ?? 0) >= 0));

/**
 * Which captions stand where. With `wrap`, phones have them above or below instead of at the side. `isCramped` says
 * that two columns of captions don't fit beside the drawing.
 */
export function placeCaptions(
  { datas, donutCaptionsPosition, showCaptions = true }: DonutModel,
  { isPhone, wrap, isCramped }: { isPhone: boolean; wrap: boolean; isCramped: boolean },
): Places {
  const place = (
    position: PlacedCaptions['position'],
    belongs: (data: DonutData, index: number) => boolean = () => true,
  ): PlacedCaptions | undefined => {
    const placed = datas.filter((data, index) => belongs(data, index) && hasCaption(data));
    return placed.length ? { position, datas: placed } : undefined;
  };

  if (!showCaptions) return {};
  switch (donutCaptionsPosition) {
    case 'TOP':
      return { before: place('TOP') };
    case 'BOTTOM':
      return { after: place('BOTTOM') };
    case 'LEFT':
      return { before: place(isPhone && wrap ? 'TOP' : 'LEFT') };
    case 'BEETWEEN': {
      const under = place('BOTTOM', ({ displayUnderDonut }) => !!displayUnderDonut);
      if (isCramped) return { after: place('RIGHT', ({ displayUnderDonut }) => !displayUnderDonut), under };
      const side = (remainder: number) => (data: DonutData, index: number) =>
        !data.displayUnderDonut && index % 2 === remainder;
      return { before: place('LEFT', side(0)), after: place('RIGHT', side(1)), under };
    }
    default:
      return { after: place(isPhone && wrap ? 'BOTTOM' : 'RIGHT') };
  }
}
