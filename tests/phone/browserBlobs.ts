/** A browser's store in memory. It outlives a restart of the app, as long as the test keeps its modules. */
const blobs: Map<string, unknown> = ((globalThis as { blobs?: Map<string, unknown> }).blobs ??= new Map());

let failures = 0;
/** Lets so many of the next writes fail, as on a full disk. */
export const failWrites = (count: number) => void (failures = count);

export const readBlob = async (name: string) => blobs.get(name);
export async function writeBlob(name: string, value: unknown) {
  if (failures-- > 0) throw new Error('The disk is full');
  blobs.set(name, value);
}
export const clearBlobs = () => blobs.clear();
