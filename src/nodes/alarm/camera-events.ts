/** The latest that a camera has noticed. */
export interface CameraEventDetails {
  /** The camera's serial number. */
  cameraId: string;
  productId: string;
  cameraName?: string;
  isOnline: boolean;
  eventId: string;
  eventType: string;
  /** In seconds. */
  startTimestamp: number;
  thumbnailUrls: string[];
  isRecording: boolean;
}
