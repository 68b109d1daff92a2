import { splitBytes } from '../../utils/split-bytes';

// Cuts a stored text at its marks, and hands the bytes over without copying them. No lines mean that it has failed.
addEventListener('message', async ({ data: { stored, mark } }: MessageEvent<{ stored: Blob; mark: string }>) => {
  postMessage('reading');
  try {
    const buffer = await stored.arrayBuffer();
    postMessage([...splitBytes(new Uint8Array(buffer), mark)], { transfer: [buffer] });
  } catch {
    postMessage(undefined);
  }
});
