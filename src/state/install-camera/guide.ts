const steps = {
  TEST_LIVE_STREAM: "TEST_LIVE_STREAM",
  WHERE_TO_FIT: "WHERE_TO_FIT",
  BEFORE_YOU_START: "BEFORE_YOU_START",
  BEFORE_YOU_START_TOOLS: "BEFORE_YOU_START_TOOLS",
  DRILLING_AND_INSTALLATION: "DRILLING_AND_INSTALLATION",
} as const;
export type GuideStage = "FITTING_GUIDE" | keyof typeof steps;

/** What follows each page of the guide in which a camera for outdoors is fitted. The camera's settings show it, too. */
export function toGuideWays<Way>(back: Way, done: Way): Record<GuideStage, Record<string, GuideStage | Way>> {
  const step = (next: GuideStage | Way) => ({ BACK: "FITTING_GUIDE" as const, NEXT: next, SKIP: done });
  return {
    FITTING_GUIDE: { BACK: back, NEXT: "TEST_LIVE_STREAM", ...steps },
    TEST_LIVE_STREAM: step("WHERE_TO_FIT"),
    WHERE_TO_FIT: step("BEFORE_YOU_START"),
    BEFORE_YOU_START: step("BEFORE_YOU_START_TOOLS"),
    BEFORE_YOU_START_TOOLS: step("DRILLING_AND_INSTALLATION"),
    DRILLING_AND_INSTALLATION: step(done),
  };
}
