import { defineMessages } from "@/texts/messages";

/** The dashboard's words. Those of the heating modes stand under the mode in lower case. */
export const dashboardMessages = defineMessages({
  now: { id: "dashboard.list.now", defaultMessage: "Now" },
  offline: { id: "dashboard.list.offline", defaultMessage: "Offline" },
  online: { id: "dashboard.list.online", defaultMessage: "Online" },
  manual: { id: "dashboard.list.manual", defaultMessage: "Manual" },
  schedule: { id: "dashboard.list.schedule", defaultMessage: "Schedule" },
  boost: { id: "dashboard.list.boost", defaultMessage: "Boost" },
  off: { id: "dashboard.list.off", defaultMessage: "Off" },
  on: { id: "dashboard.list.on", defaultMessage: "On" },
  monitoringOn: { id: "dashboard.list.monitoring-on", defaultMessage: "Monitoring on" },
  monitoringOff: { id: "dashboard.list.monitoring-off", defaultMessage: "Monitoring off" },

  openAt: { id: "dashboard.list.open-at", defaultMessage: "Opened" },
  closedAt: { id: "dashboard.list.closed-at", defaultMessage: "Closed" },
  lastDetected: { id: "dashboard.list.last-detected", defaultMessage: "Last motion" },
  lastSeen: { id: "dashboard.list.last-seen", defaultMessage: "Last seen" },
  leakNone: { id: "dashboard.list.leak-none", defaultMessage: "No leak" },
  leakLow: { id: "dashboard.list.leak-low", defaultMessage: "Small leak" },
  leakHigh: { id: "dashboard.list.leak-high", defaultMessage: "High water flow" },

  voiceoverContactSensor: {
    id: "dashboard.list.voiceover.contact-sensor",
    defaultMessage: "{productName}. {status}",
  },
  voiceoverMotionSensorOn: {
    id: "dashboard.list.voiceover.motion-sensor-on",
    defaultMessage: "{productName}. Motion now. {status}",
  },
  voiceoverMotionSensorOff: {
    id: "dashboard.list.voiceover.motion-sensor-off",
    defaultMessage: "{productName}. No motion. {status}",
  },
  voiceoverLeakSensor: {
    id: "dashboard.list.voiceover.leak-sensor",
    defaultMessage: "{productName}. {status}",
  },
  voiceoverOfflineTRV: {
    id: "dashboard.list.voiceover.offline-trv",
    defaultMessage: "Radiator valve {deviceName}. Offline",
  },
  voiceoverOfflineDevice: {
    id: "dashboard.list.voiceover.offline-device",
    defaultMessage: "{deviceType}. Offline",
  },
  voiceoverTRV: {
    id: "dashboard.list.voiceover.trv",
    defaultMessage: "Radiator valve {productName}. {status} {active}",
  },
  voiceoverTRVOff: {
    id: "dashboard.list.voiceover.trv-off",
    defaultMessage: "Radiator valve {productName}. Off",
  },
  voiceoverTRVDetails: {
    id: "dashboard.list.voiceover.trv-details",
    defaultMessage: "{productName} is at {temperature}. Double tap to open",
  },
  voiceoverNoDevice: { id: "dashboard.list.voiceover.no-device", defaultMessage: "Energy display" },
});

export const quickActionMessages = defineMessages({
  errorMessage: { id: "quick-action.error-message", defaultMessage: "Request not complete" },
});
