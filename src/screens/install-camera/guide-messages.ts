/*
 * Declares the texts of the fitting guide in groups, one for each page or kind of content, and
 * pairs each id with an English default. The pages reach them in different ways: some messages are
 * read by name, the paragraphs on placing are taken as whatever is left of their group, and the
 * drilling texts are found by a key built from a number. The texts of the box are matched by key
 * with the drawings in boxPictures. Key names and their order are therefore part of what the pages
 * rely on, and not just labels.
 */
import { defineMessages } from "@/texts/messages";

/** Titles and descriptions have the numbers of the guide's steps. */
export const guideMessages = defineMessages({
  screenTitle: { id: "install-camera.fitting-guide.screen-title", defaultMessage: "Fitting guide" },
  title: { id: "install-camera.fitting-guide.title", defaultMessage: "Overview" },
  title1: { id: "install-camera.fitting-guide.item.title-1", defaultMessage: "Test live stream" },
  description1: {
    id: "install-camera.fitting-guide.item.description-1",
    defaultMessage: "Check Wi-Fi signal strength",
  },
  title2: { id: "install-camera.fitting-guide.item.title-2", defaultMessage: "Where to place" },
  description2: {
    id: "install-camera.fitting-guide.item.description-2",
    defaultMessage: "Location for optimal performance",
  },
  title3: { id: "install-camera.fitting-guide.item.title-3", defaultMessage: "What’s in the box" },
  description3: {
    id: "install-camera.fitting-guide.item.description-3",
    defaultMessage: "What's included",
  },
  title4: {
    id: "install-camera.fitting-guide.item.title-4",
    defaultMessage: "Recommended tools for fitting",
  },
  description4: { id: "install-camera.fitting-guide.item.description-4", defaultMessage: "What you need" },
  title5: { id: "install-camera.fitting-guide.item.title-5", defaultMessage: "Drilling & Installation" },
  description5: {
    id: "install-camera.fitting-guide.item.description-5",
    defaultMessage: "Fitting instructions",
  },
  buttonFollow: {
    id: "install-camera.fitting-guide.button-follow",
    defaultMessage: "Follow guide step by step",
  },
});

/**
 * The keys don't follow the ids one to one. content2 has the id "test-live-stream2.content2" and
 * is a paragraph of the page's body, while usefulTips has "test-live-stream.content2" and is shown
 * on its own, as a text that can be pressed. Mixing up the two prefixes would swap a paragraph
 * with the link. The page lists content1 to content3 by name, so a content4 added here would not
 * show until it is listed there too.
 */
export const liveMessages = defineMessages({
  title: { id: "install-camera.test-live-stream.title", defaultMessage: "Test Live Stream" },
  content1: {
    id: "install-camera.test-live-stream2.content1",
    defaultMessage:
      "To make sure your camera is working as it should press the **'Go live' button** above to view the live stream.",
  },
  content2: {
    id: "install-camera.test-live-stream2.content2",
    defaultMessage:
      "To ensure your Wi-Fi can reach the camera position the camera as close to where you will fit it and then test the stream.",
  },
  content3: {
    id: "install-camera.test-live-stream2.content3",
    defaultMessage: "Are you happy with the live stream?",
  },
  usefulTips: {
    id: "install-camera.test-live-stream.content2",
    defaultMessage: "If you can't stream video or the video is jumpy try these **useful tips**.",
  },
  buttonNext: { id: "install-camera.test-live-stream.button-next", defaultMessage: "Next" },
});

/**
 * Only one of these can show at a time: the page picks it by the signal strength it read when it
 * opened, and with a strength other than these two it shows no warning. Both texts speak of tips
 * below, which holds because the page puts the warning above the line with the useful tips.
 */
export const adviceMessages = defineMessages({
  weak: {
    id: "install-camera.test-live-stream.signal-alert-weak",
    defaultMessage:
      "You have a weak signal at this location, consider following the tips below before installing.",
  },
  veryWeak: {
    id: "install-camera.test-live-stream.signal-alert-very-weak",
    defaultMessage:
      "You have a very weak signal at this location, find a new location using the tips below and test again.",
  },
});

/**
 * The page takes title, tips, viewGuide and skip out by name and shows all that remains as
 * paragraphs, in the order in which they stand here. A key added to this group thus becomes a
 * paragraph by itself, and moving content4 above content2 would move it on the screen as well. A
 * new button or link text must also be taken out by name in guide-pages.tsx, or it will turn up in
 * the body. The tips have the id that ends in content6, yet they are no paragraph.
 */
export const placeMessages = defineMessages({
  title: { id: "install-camera.fitting-intro.title", defaultMessage: "Where to place" },
  content1: {
    id: "install-camera.fitting-intro.content1",
    defaultMessage:
      "If you want to mount your Corvel Vistel Outdoor on a wall, follow our guide to take you through the installation steps.",
  },
  content2: {
    id: "install-camera.fitting-intro.content2",
    defaultMessage: "Angle your camera between **30° and 40°** to ensure the best detection.",
  },
  content3: {
    id: "install-camera.fitting-intro.content3",
    defaultMessage:
      "Install the camera out of arm's reach, just high enough to clearly see people’s faces and talk to them through the camera. **(2-2.7m)**.",
  },
  content4: {
    id: "install-camera.fitting-intro.content4",
    defaultMessage:
      "If you have a specific area you’d like to monitor make that the centrepiece of your camera’s view.",
  },
  content5: {
    id: "install-camera.fitting-intro.content5",
    defaultMessage:
      "**Avoid** a position that is directly in sunlight, near wall lights, or behind obstructions such as trees.",
  },
  tips: {
    id: "install-camera.fitting-intro.content6",
    defaultMessage: "You can find further tips on your camera placement **here**",
  },
  viewGuide: { id: "install-camera.fitting-intro.view-guide", defaultMessage: "View guide" },
  skip: { id: "install-camera.fitting-intro.skip", defaultMessage: "Skip guide" },
});

/** What comes with the camera for outdoors. */
export const boxMessages = defineMessages({
  camera: { id: "install-camera.box.camera", defaultMessage: "Vistel Outdoor" },
  wallMount: { id: "install-camera.box.wall-mount", defaultMessage: "Wall mount" },
  screwdriver: { id: "install-camera.box.screwdriver", defaultMessage: "Screwdriver" },
  clipRawlplug: { id: "install-camera.box.clip-wall-plug", defaultMessage: "Wall plugs for the cable clips" },
  mountScrew: { id: "install-camera.box.mount-screw", defaultMessage: "Screws for the wall mount" },
  clipScrew: { id: "install-camera.box.clip-screw", defaultMessage: "Screws for the cable clips" },
  cableClip: { id: "install-camera.box.cable-clip", defaultMessage: "Cable clips" },
  wallGrommet: { id: "install-camera.box.wall-grommet", defaultMessage: "Wall grommet" },
  cablePin: { id: "install-camera.box.cable-pin", defaultMessage: "Cable pins" },
});

/**
 * Each step needs a title and a content with the same number, counted from 1 without gaps. The
 * page goes through drillingPictures and builds the keys from the position, so the picture at
 * index 2 gets title3 and content3. The number of pictures decides how many steps are shown: a
 * title8 without an eighth picture would stay unseen, and an eighth picture without its texts
 * would get undefined. The type check doesn't notice either case, so texts and pictures have to be
 * added, removed and reordered together.
 */
export const drillingMessages = defineMessages({
  title1: { id: "install-camera.drilling.title-1", defaultMessage: "Mark the holes" },
  content1: {
    id: "install-camera.drilling.content-1",
    defaultMessage:
      "Hold the wall mount where the camera is to hang, and mark its holes on the wall. Make sure that no pipes or cables run behind them.",
  },
  title2: { id: "install-camera.drilling.title-2", defaultMessage: "Drill the holes" },
  content2: {
    id: "install-camera.drilling.content-2",
    defaultMessage: "Choose a drill bit that suits your wall and is as thick as the wall plugs.",
  },
  title3: { id: "install-camera.drilling.title-3", defaultMessage: "Push in the wall plugs" },
  content3: {
    id: "install-camera.drilling.content-3",
    defaultMessage: "They should be level with the wall. A wooden wall needs none.",
  },
  title4: { id: "install-camera.drilling.title-4", defaultMessage: "Screw the mount to the wall" },
  content4: {
    id: "install-camera.drilling.content-4",
    defaultMessage: "Tighten its screws until the mount doesn't move any more.",
  },
  title5: { id: "install-camera.drilling.title-5", defaultMessage: "Lead the cable inside" },
  content5: {
    id: "install-camera.drilling.content-5",
    defaultMessage:
      "If the cable goes through the wall, drill the hole so that it slopes down to the outside, and close it with the wall grommet.",
  },
  title6: { id: "install-camera.drilling.title-6", defaultMessage: "Put the camera on its mount" },
  content6: {
    id: "install-camera.drilling.content-6",
    defaultMessage: "Tighten the security screw under the camera, so that nobody can take it away.",
  },
  title7: { id: "install-camera.drilling.title-7", defaultMessage: "Tidy up the cable" },
  content7: {
    id: "install-camera.drilling.content-7",
    defaultMessage:
      "Fix it to the wall with the clips, plug it in, and turn the camera to what you want to see.",
  },
});
