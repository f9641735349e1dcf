import { crc32, deflateSync } from 'node:zlib';

const [width, height] = [320, 200];
const palette = { card: 'eef3f7', band: '1f6f8b', ink: '9fb1bd' };

/** The place in the palette of each point of the card: a band, a head with shoulders, three lines of text. */
function colourAt(x: number, y: number): number {
  const isHead = Math.hypot(x - 70, y - 95) < 26;
  const isShoulders = y < 175 && Math.hypot(x - 70, y - 175) < 48;
  const isLine = x > 145 && x < 295 && y > 75 && y < 170 && y % 36 < 10;
  if (y < 40) return 1;
  return isHead || isShoulders || isLine ? 2 : 0;
}

function bigEndian(number: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(number);
  return bytes;
}

function chunk(type: string, ...parts: Buffer[]): Buffer {
  const body = Buffer.concat([Buffer.from(type), ...parts]);
  return Buffer.concat([bigEndian(body.length - 4), body, bigEndian(crc32(body))]);
}

/** A picture of an identity card: a PNG file in Base64. */
export function idCard(): string {
  // Each row begins with a zero, for "no filter".
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) rows[y * (width + 1) + 1 + x] = colourAt(x, y);
  }
  const eightBitsFromPalette = Buffer.from([8, 3, 0, 0, 0]);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', bigEndian(width), bigEndian(height), eightBitsFromPalette),
    chunk('PLTE', Buffer.from(Object.values(palette).join(''), 'hex')),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND'),
  ]).toString('base64');
}

/** A page with one line: a PDF file in Base64. */
export function waterBill(): string {
  const text = 'BT /F 18 Tf 40 140 Td (Water bill for 4 Market Street) Tj ET';
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 298]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>',
    `<</Length ${text.length}>>\nstream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let body = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [place, object] of objects.entries()) {
    index += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  return btoa(
    `${body}${index}trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF\n`,
  );
}
