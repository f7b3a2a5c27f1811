import { create } from 'qrcode';
import { type ComponentProps, useMemo } from 'react';

interface QrSymbolProps extends ComponentProps<'svg'> {
  text: string;
  /** The empty space around it, in the size of its squares. */
  marginModules?: number;
}

/** A text as a QR code in the colour of the text around it. */
export function QrSymbol({ text, marginModules = 0, ...props }: QrSymbolProps) {
  const { size, path } = useMemo(() => {
    const { modules } = create(text, { errorCorrectionLevel: 'M' });
    const squares = [...modules.data].map((isDark, index) =>
      isDark ? `M${index % modules.size} ${Math.floor(index / modules.size)}h1v1h-1z` : '',
    );
    return { size: modules.size, path: squares.join('') };
  }, [text]);
  const side = size + 2 * marginModules;
  return (
    <svg
      viewBox={`${-marginModules} ${-marginModules} ${side} ${side}`}
      shapeRendering="crispEdges"
      aria-hidden
      {...props}
    >
      <path d={path} fill="currentColor" />
    </svg>
  );
}
