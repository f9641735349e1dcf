import type { Shown } from './capture';

export async function captureView(view: Shown): Promise<string> {
  const { default: draw } = await import('html2canvas-pro');
  // In a browser a view is an element of the page.
  const canvas = await draw(view.current as unknown as HTMLElement, { logging: false });
  return canvas.toDataURL('image/png');
}
