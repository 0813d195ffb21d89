import { Drawing, Phone, Router } from "./drawings";

// What the set-ups over Bluetooth show of phone and router.

export const phonePicture = (
  <Drawing size={200}>
    <Phone scale={1.2} />
  </Drawing>
);
export const routerPicture = (
  <Drawing size={200}>
    <Router />
  </Drawing>
);
