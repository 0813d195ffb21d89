import { defineMessages } from "@/texts/messages";

export const locationPermissionMessages = defineMessages({
  title: { id: "install-camera.location-permission.title", defaultMessage: "Permission denied" },
  content: {
    id: "install-camera.location-permission.content",
    defaultMessage:
      "Without the location permission the app is unable to properly set up some Corvel products and features. Are you sure you want to deny this permission?",
  },
  buttonEnable: { id: "install-camera.location-permission.buttonEnable", defaultMessage: "Enable" },
  buttonDeny: { id: "install-camera.location-permission.buttonDeny", defaultMessage: "Deny" },
});
