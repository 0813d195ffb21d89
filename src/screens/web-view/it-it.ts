/**
 * Italian name of the video player, keyed by message id.
 */
export default {
  "video.player": "Video",
};
