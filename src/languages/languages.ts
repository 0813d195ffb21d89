import { setTranslations } from "@/texts/translations";

setTranslations({
  "en-ie": () => import("./en-ie"),
  "it-it": () => import("./it-it"),
});
