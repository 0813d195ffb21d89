/** The first part of the test id of some cards. */
export const cardIds = {
  heatingCard: "ThermostatCard",
  lightCard: "LightCard",
  lightGroupCard: "LightGroupCard",
  motionCard: "MotionSensorCard",
  trvCard: "TrvCard",
} as const;
