import { defineMessages } from "@/texts/messages";

export const infoMessages = defineMessages({
  title: { id: "hfm.info.title", defaultMessage: "Heating efficiency: All ok" },
  body: {
    id: "hfm.info.body",
    defaultMessage:
      "One way we assess your heating efficiency is by understanding how long it takes for your home to start increasing in temperature after the heating is turned on. The less time it takes for your home to start warming up, the better your home efficiency\u200B",
  },
  lastPeriod: { id: "hfm.info.last-period", defaultMessage: "Last significant heating period:" },
  lastPeriodTime: { id: "hfm.info.last-period.time", defaultMessage: "on {date}" },
  heatingTime: {
    id: "hfm.info.heating-time",
    defaultMessage: "Your home started heating up in {value} mins!",
  },
  heatingTimeBody: {
    id: "hfm.info.heating-time.body",
    defaultMessage:
      "Given your recent heating usage, we’d expect this to begin happening within **{value} minutes** of turning your heating on so you can rest easy.",
  },
  learnMore: { id: "hfm.info.learn-more", defaultMessage: "Learn more" },
  noData: { id: "hfm.info.no-data", defaultMessage: "No data available" },
  a11yGraph: {
    id: "hfm.info.a11y-graph",
    defaultMessage: "Room temperature, from {first}° at {start} to {last}° at {end}",
  },
});

export const learnMoreMessages = defineMessages({
  title: { id: "hfm.learn-more.title", defaultMessage: "What happens when you turn your heating on?" },
  body: {
    id: "hfm.learn-more.body",
    defaultMessage:
      "When your heating turns on, your home doesn’t warm up instantly, it takes time for your boiler to heat up the radiators and for that heat to warm up your home. How long this takes depends on many factors such as the time of day, the quality of insulation in your home and how recently the heating was last on.\n\nOther factors such as sludge in your radiators or leaving doors or windows open will affect how well your home stays warm. ",
  },
  bodyEnd: {
    id: "hfm.learn-more.body-end",
    defaultMessage:
      "Heating Warmtrace's patented technology continually monitors your heating system data with these factors in mind and tells you if it spots anything that looks unusual.",
  },
  a11yDrawing: {
    id: "hfm.learn-more.a11y-drawing",
    defaultMessage: "The heating turns on, and some time later the room begins to get warmer",
  },
});
