import { theme } from "@/theme/theme";
import { Drawing, Phone, Router } from "./drawings";
import { SignedPicture } from "./signed-picture";

// What the set-ups over Bluetooth show of phone and router.

const phone = (
  <Drawing size={200}>
    <Phone scale={1.2} />
  </Drawing>
);

export const bluetoothPicture = <SignedPicture icon="BLUETOOTH">{phone}</SignedPicture>;
export const bluetoothErrorPicture = (
  <SignedPicture icon="BLUETOOTH" colour={theme.colors.cranberry}>
    {phone}
  </SignedPicture>
);
export const wifiErrorPicture = (
  <SignedPicture icon="WIFI_OFF" colour={theme.colors.cranberry}>
    <Drawing size={200}>
      <Router />
    </Drawing>
  </SignedPicture>
);
