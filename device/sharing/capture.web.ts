import type { Shown } from './capture';

const loadPainter = () => import('html2canvas-pro');

// If this fails, the first picture tries again.
export const prepareCapture = (): void => void loadPainter().catch(() => {});

export async function captureView(view: Shown): Promise<string> {
  const { default: draw } = await loadPainter();
  // In a browser a view is an element of the page.
  const canvas = await draw(view.current as unknown as HTMLElement, { logging: false });
  return canvas.toDataURL('image/png');
}
