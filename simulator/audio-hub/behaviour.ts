import { isFlag, isOneOf, keeping } from "../possible-values";

export const audioHub = keeping({ "mute_v1.mute": isFlag });
export const softwareSensor = keeping({ "on_off_device_v1.mode": isOneOf("ON", "OFF") });
