import { defineScreens } from "@/navigation/screen-table";

const heatPump = () => import("./heat-pump");
const tank = () => import("./tank");

/** A link from outside must not bring a code of its own, nor tell of a success. */
export default defineScreens({
  installHeatPumpTerms: { isOpenToLinks: true, load: async () => (await heatPump()).PrivacyPolicy },
  installHeatPumpDaikinLogin: { isOpenToLinks: true, load: async () => (await heatPump()).DaikinLogin },
  installHeatPumpRegister: { isOpenToLinks: false, load: async () => (await heatPump()).DaikinRegister },
  installHeatPumpRegisterSuccess: {
    isOpenToLinks: false,
    load: async () => (await heatPump()).RegisterSuccess,
  },
  installHeatPumpRegisterFailed: {
    isOpenToLinks: false,
    load: async () => (await heatPump()).RegisterFailed,
  },
  installMixergyPrivacyPolicy: { isOpenToLinks: true, load: async () => (await tank()).PrivacyPolicy },
  installMixergyLogin: { isOpenToLinks: true, load: async () => (await tank()).MixergyLogin },
  installMixergyRegister: { isOpenToLinks: false, load: async () => (await tank()).Register },
  installMixergyRegisterSuccess: { isOpenToLinks: false, load: async () => (await tank()).RegisterSuccess },
  installMixergyRegisterFailed: { isOpenToLinks: false, load: async () => (await tank()).RegisterFailed },
});
