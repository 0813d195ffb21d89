/*
 * Registers the menu and the four explainer pages as screens that links can open, and loads their
 * code by dynamic import when a loader runs.
 */
import { defineScreens, openToLinks } from "@/navigation/screen-table";

/**
 * The four pages share one module, which is evaluated once however many of them are opened.
 */
const explainers = () => import("./explainers");

const screens = defineScreens({
  worksWithMenu: openToLinks(async () => (await import("./works-with")).WorksWith),
  worksWithAlexa: openToLinks(async () => (await explainers()).WorksWithAlexa),
  worksWithGoogleAssistance: openToLinks(async () => (await explainers()).WorksWithGoogleAssistance),
  worksWithSiri: openToLinks(async () => (await explainers()).WorksWithSiri),
  worksWithIFTTT: openToLinks(async () => (await explainers()).WorksWithIFTTT),
});

export default screens;

/**
 * Interfaces merge across modules, so this adds the props of these screens to the common list.
 */
declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
