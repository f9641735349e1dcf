/** A browser's store in memory. It outlives a restart of the app, as long as the test keeps its modules. */
const blobs: Map<string, unknown> = ((globalThis as { blobs?: Map<string, unknown> }).blobs ??= new Map());

export const readBlob = async (name: string) => blobs.get(name);
export const writeBlob = async (name: string, value: unknown) => void blobs.set(name, value);
export const clearBlobs = () => blobs.clear();
