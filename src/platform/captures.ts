import type { CaptureFailure, IdentityCapture } from './platform';

export type Subject = 'front' | 'back' | 'face';

export const CANCELLED: CaptureFailure = { status: 'CANCELLED' };

/**
 * Captures the document and the face as JPEG pictures in Base64, without reading the document or testing liveness. A
 * supplier's component that does both would replace these two functions.
 */
export const capturesOf = (
  picture: (subject: Subject, signal: AbortSignal) => Promise<string>,
): Pick<IdentityCapture, 'captureDocument' | 'captureFace'> => ({
  async captureDocument(signal) {
    const frente = await picture('front', signal);
    const dorso = await picture('back', signal);
    return { bufferBase64: btoa(JSON.stringify({ frente, dorso })) };
  },
  async captureFace(signal) {
    const bufferBase64 = await picture('face', signal);
    return { bufferBase64, framePreview: { bufferBase64 } };
  },
});
