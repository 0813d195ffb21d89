import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  tabCamera: { id: "corvel-camera.tab.camera", defaultMessage: "Camera" },
  page: { id: "corvel-camera.a11y-page", defaultMessage: "Camera {current} of {total}" },
});
