import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

export const buildFile = 'build.json';

/**
 * Gradle and Android Studio name no build, so it is the one that the Android project was generated for. Without one,
 * an app would have no host and no keys. Whatever reads the variable from now on finds it there.
 */
export const nameBuild = (projectRoot: string): string =>
  (process.env.EXPO_PUBLIC_BUILD ??= carriedBuild(projectRoot));

function carriedBuild(projectRoot: string): string {
  const file = path.join(projectRoot, 'android', buildFile);
  if (!existsSync(file)) throw new Error('No build is named. Use "npm start", or "npm run native" first.');
  return readFileSync(file, 'utf8');
}
