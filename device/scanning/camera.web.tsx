import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';

import { loadCodeReader } from './browserCodeReader';
import type { CodeCameraProps } from './cameraTypes';

/** A browser asks by itself, when the camera starts. */
export const mayUseCamera = async (_explain?: () => Promise<unknown>): Promise<boolean> => true;

/** Milliseconds between two looks at the picture. */
const INTERVAL = 150;

// The size that a browser gives unasked is too coarse for a code at arm's length.
const backCamera = { video: { facingMode: 'environment', width: { ideal: 1280 } } };

export function CodeCamera({ isTorchOn, onCode, onUnavailable }: CodeCameraProps) {
  const picture = useRef<HTMLVideoElement>(null);
  const [track, setTrack] = useState<MediaStreamTrack>();
  const report = useEffectEvent(onCode);
  const giveUp = useEffectEvent(onUnavailable);

  useEffect(() => {
    const wanted = new AbortController();
    const { signal } = wanted;
    async function watch(video: HTMLVideoElement) {
      const stream = await navigator.mediaDevices.getUserMedia(backCamera);
      const stop = () => stream.getTracks().forEach((each) => each.stop());
      // The user can leave while the browser is still asking.
      if (signal.aborted) return stop();
      signal.addEventListener('abort', stop);
      video.srcObject = stream;
      setTrack(stream.getVideoTracks()[0]);
      const reader = await loadCodeReader();
      while (!signal.aborted) {
        const [code] = video.readyState >= video.HAVE_CURRENT_DATA ? await reader.detect(video) : [];
        if (code && !signal.aborted) report(code.rawValue);
        await new Promise((resolve) => setTimeout(resolve, INTERVAL));
      }
    }
    if (picture.current) watch(picture.current).catch(() => signal.aborted || giveUp());
    return () => wanted.abort();
  }, []);

  useEffect(() => {
    if (!track || !('torch' in (track.getCapabilities?.() ?? {}))) return;
    const light = { torch: isTorchOn } as MediaTrackConstraintSet;
    // A torch that stays dark is no reason to stop reading.
    track.applyConstraints({ advanced: [light] }).catch(() => {});
  }, [track, isTorchOn]);

  return <video ref={picture} autoPlay muted playsInline aria-hidden style={filling} />;
}

const filling: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' };
