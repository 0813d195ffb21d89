/*
 * Holds the English texts for setting up a siren, in one group for the introduction, one for the
 * fitting guide and one for the choice of a room. The introduction's pages pick messages by
 * property name, while the Italian table is keyed by id, so the two names can differ and are
 * changed separately: `wallPlug` has the id "install-siren.box.wall-plugs". Changing an id means
 * changing it in the Italian table too, whereas changing a property name concerns the pages that
 * read it.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The numbered buttons follow their order on the page, so `fittingIntroButton1` opens the guide
 * and `fittingIntroButton2` skips it. The text above them tells the user that a skipped siren
 * still needs its battery. The last six messages label the items in the box, and their ids also
 * serve as React keys in that list, so they must stay distinct. `whatsInBoxContent` is shown with
 * a link that opens the call modal, and its double asterisks surround the words for the call.
 */
export const introMessages = defineMessages({
  introTitle: { id: "install-siren.intro.title", defaultMessage: "Siren" },
  introContent: {
    id: "install-siren.intro.content",
    defaultMessage:
      "Your Corvel Siren scares intruders away with sound and light, and lets everybody around know that something is wrong.",
  },
  introButton1: { id: "install-siren.intro.get-started", defaultMessage: "Get started" },
  introButton2: { id: "install-siren.intro.learn-more", defaultMessage: "Learn more" },
  introButton3: { id: "install-siren.intro.watch-the-video", defaultMessage: "Watch the video" },
  placementTitle: { id: "install-siren.placement.title", defaultMessage: "Where to place" },
  placementContent: {
    id: "install-siren.placement.content",
    defaultMessage:
      "Fit your Siren high up on an outside wall, where everybody can see it and nobody can reach it. Its cable needs a socket indoors.",
  },
  placementButton: { id: "install-siren.placement.next", defaultMessage: "Next" },
  fittingIntroTitle: {
    id: "install-siren.fitting-intro.title",
    defaultMessage: "Let's get your Siren fitted",
  },
  fittingIntroContent: {
    id: "install-siren.fitting-intro.content",
    defaultMessage:
      "Our guide shows you each step. Skip it if you want to fit your Siren later: for now it only needs its **battery**.",
  },
  fittingIntroButton1: { id: "install-siren.fitting-intro.guide", defaultMessage: "Fitting guide" },
  fittingIntroButton2: { id: "install-siren.fitting-intro.skip", defaultMessage: "Skip" },
  whatsInBoxTitle: { id: "install-siren.box.title", defaultMessage: "What's in the box" },
  whatsInBoxContent: {
    id: "install-siren.box.content",
    defaultMessage: "Is something missing? **Call us**",
  },
  whatsInBoxButton: { id: "install-siren.box.next", defaultMessage: "Next" },
  siren: { id: "install-siren.box.siren", defaultMessage: "Siren" },
  wallMount: { id: "install-siren.box.wall-mount", defaultMessage: "Wall mount" },
  powerAdaptor: { id: "install-siren.box.power-adaptor", defaultMessage: "Power adaptor" },
  cable: { id: "install-siren.box.cable", defaultMessage: "Cable" },
  screws: { id: "install-siren.box.screws", defaultMessage: "Screws" },
  wallPlug: { id: "install-siren.box.wall-plugs", defaultMessage: "Wall plugs" },
});

/**
 * Number 1 is the odd one: it has three tips and no content, while 2 to 8 each pair a subtitle
 * with a content of the same number. The numbers don't sort anything, since the guide lists its
 * steps itself, so a step inserted in the middle needs an edit there as well. The texts build on
 * each other: the extra hole from step 3 takes the cable in step 4, the battery goes in before the
 * siren is pushed onto its mount, and the adaptor is plugged in last, as tip 3 says.
 */
export const guideMessages = defineMessages({
  fittingGuideSubtitle1: { id: "install-siren.guide.subtitle-1", defaultMessage: "Before you start" },
  fittingGuideTip1: {
    id: "install-siren.guide.tip-1",
    defaultMessage: "Have somebody hold the ladder, and work on a dry day.",
  },
  fittingGuideTip2: {
    id: "install-siren.guide.tip-2",
    defaultMessage: "Make sure that no pipes or cables run behind the place where you drill.",
  },
  fittingGuideTip3: {
    id: "install-siren.guide.tip-3",
    defaultMessage: "Plug the adaptor in last, when everything is in its place.",
  },
  fittingGuideSubtitle2: { id: "install-siren.guide.subtitle-2", defaultMessage: "Find the position" },
  fittingGuideContent2: {
    id: "install-siren.guide.content-2",
    defaultMessage:
      "Hold the wall mount to the wall, at least **2.5 metres** above the ground. Use the spirit level, and mark the holes.",
  },
  fittingGuideSubtitle3: { id: "install-siren.guide.subtitle-3", defaultMessage: "Drill the holes" },
  fittingGuideContent3: {
    id: "install-siren.guide.content-3",
    defaultMessage:
      "Drill the marked holes and push a wall plug into each. Drill one more hole through the wall for the cable.",
  },
  fittingGuideSubtitle4: { id: "install-siren.guide.subtitle-4", defaultMessage: "Thread the cable" },
  fittingGuideContent4: {
    id: "install-siren.guide.content-4",
    defaultMessage: "Push the cable through the wall, and through the hole in the middle of the wall mount.",
  },
  fittingGuideSubtitle5: { id: "install-siren.guide.subtitle-5", defaultMessage: "Fix the wall mount" },
  fittingGuideContent5: {
    id: "install-siren.guide.content-5",
    defaultMessage: "Screw the wall mount to the wall until it can't move.",
  },
  fittingGuideSubtitle6: { id: "install-siren.guide.subtitle-6", defaultMessage: "Connect the battery" },
  fittingGuideContent6: {
    id: "install-siren.guide.content-6",
    defaultMessage:
      "Open the back of your Siren and connect its battery. It keeps your Siren ready when the power is cut.",
  },
  fittingGuideSubtitle7: { id: "install-siren.guide.subtitle-7", defaultMessage: "Fit your Siren" },
  fittingGuideContent7: {
    id: "install-siren.guide.content-7",
    defaultMessage: "Plug the cable into your Siren, and push it onto the wall mount until it clicks.",
  },
  fittingGuideSubtitle8: { id: "install-siren.guide.subtitle-8", defaultMessage: "Tidy up" },
  fittingGuideContent8: {
    id: "install-siren.guide.content-8",
    defaultMessage: "Fix the cable along the wall indoors, and plug the adaptor into the socket.",
  },
  fittingGuideComplete: { id: "install-siren.guide.complete", defaultMessage: "Fitting complete" },
});

/**
 * The first three texts belong to the list of rooms, and those with "Form" in their names to the
 * page where the user types a room after choosing "Other". The room names themselves come from the
 * device settings' location chooser, so they are neither defined nor translated with the siren's
 * texts.
 */
export const completionMessages = defineMessages({
  locationTitle: {
    id: "install-siren.location.title",
    defaultMessage: "What location have you chosen for your Siren?",
  },
  locationContent: {
    id: "install-siren.location.content",
    defaultMessage: "This will become the name of your device.",
  },
  locationOther: { id: "install-siren.location.other", defaultMessage: "Other" },
  locationFormTitle: {
    id: "install-siren.location-form.title",
    defaultMessage: "Please specify in which room you are placing your siren",
  },
  locationFormButton: { id: "install-siren.location-form.button", defaultMessage: "Next" },
});
