/*
 * Shows a sample aircraft beside a sample label in the chosen colour. One palette feeds both the
 * requested image and the label's text colour, and a plain airplane icon stands in until the image
 * is there.
 */
import { loadOwnshipImage, ownshipIconImage } from '@app/map/aircraft/ownship/ownshipImages';
import { OWNSHIP_STYLE, type OwnshipColor } from '@app/stores/settings/ownshipStyle';
import { useQuery } from '@tanstack/react-query';

interface OwnshipPreviewProps {
  color: OwnshipColor;
  /** As large as it is on the map. */
  sizePx: number;
}

const ANY_AIRPLANE = { icaoType: '', aircraftCategory: null };

/** An aircraft with its label, as the map draws them. */
export function OwnshipPreview({ color, sizePx }: OwnshipPreviewProps) {
  const palette = OWNSHIP_STYLE.colors[color];
  // The size is not part of the key, because the same SVG is scaled by the img element. With both
  // times infinite, a colour that has loaded is not fetched again.
  const { data: silhouette } = useQuery({
    queryKey: ['ownshipPreview', color],
    queryFn: () => loadOwnshipImage(ANY_AIRPLANE, palette),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });
  // The data is undefined while loading and also after a failed load, so the icon covers both.
  const image = silhouette ?? ownshipIconImage('airplane', palette);
  return (
    <div className="flex items-center gap-2" style={{ color: palette.accent }}>
      <img
        alt=""
        width={sizePx}
        height={sizePx}
        src={`data:image/svg+xml,${encodeURIComponent(image)}`}
      />
      <div className="rounded-sm bg-[rgb(0_0_0/0.8)] px-1 py-0.5 text-xs leading-tight font-semibold whitespace-pre">
        <p>N123AB</p>
        <p className="text-[0.85em]">{'FL035  110 kt'}</p>
      </div>
    </div>
  );
}
