/*
 * Puts a live picture behind the page and takes stills from it. Starting picks either a video
 * element fed by the webcam or a drawn canvas; capturing and stopping work on whichever of them is
 * held in `view`. Capturing before a start, or after a stop, is rejected.
 */
import { base64Of } from '../base64-of';
import { CameraPreview } from '../ports';
import { phoneWords } from './phone-words';
import { permits } from './simulated-phone';

const BEHIND_THE_PAGE =
  'position: fixed; inset: 0; width: 100%; height: 100%; object-fit: cover; z-index: -1';

/** The webcam, or a sample picture where there is none. */
export class BrowserCamera extends CameraPreview {
  private view?: HTMLVideoElement | HTMLCanvasElement;

  async start(): Promise<void> {
    if (!permits('camera')) throw new Error('The camera may not be used');
    // A second start would otherwise leave the former view in the page and its webcam running.
    await this.stop();
    // A missing webcam, a refusal by the browser or a failed `play()` all end in the sample.
    this.view = await openWebcam().catch(drawSample);
    this.view.style.cssText = BEHIND_THE_PAGE;
    document.body.append(this.view);
  }

  capture(quality: number): Promise<string> {
    const { view } = this;
    if (!view) return Promise.reject(new Error('The camera is closed'));
    const picture = document.createElement('canvas');
    // A video's `width` is its layout attribute; the size of the stream is in `videoWidth`.
    picture.width = view instanceof HTMLVideoElement ? view.videoWidth : view.width;
    picture.height = view instanceof HTMLVideoElement ? view.videoHeight : view.height;
    picture.getContext('2d')?.drawImage(view, 0, 0);
    // `toDataURL` takes a quality from 0 to 1, so 85 becomes 0.85.
    return Promise.resolve(base64Of(picture.toDataURL('image/jpeg', quality / 100)));
  }

  stop(): Promise<void> {
    if (this.view instanceof HTMLVideoElement) {
      // Removing the element does not release the webcam; stopping its tracks does.
      for (const track of (this.view.srcObject as MediaStream).getTracks()) track.stop();
    }
    this.view?.remove();
    this.view = undefined;
    return Promise.resolve();
  }
}

const openWebcam = async (): Promise<HTMLVideoElement> => {
  const video = document.createElement('video');
  video.muted = true;
  video.srcObject = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
  await video.play();
  return video;
};

const drawSample = (): HTMLCanvasElement => {
  const canvas = document.createElement('canvas');
  canvas.width = 1080;
  canvas.height = 1440;
  const pen = canvas.getContext('2d');
  if (pen) {
    pen.fillStyle = '#6e666c';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.fillStyle = '#fff';
    pen.fillRect(90, 420, 900, 600);
    pen.fillStyle = '#251a23';
    pen.font = '64px sans-serif';
    pen.textAlign = 'center';
    pen.fillText(phoneWords().sample, canvas.width / 2, canvas.height / 2);
  }
  return canvas;
};
