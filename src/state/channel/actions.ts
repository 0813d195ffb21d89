import { createAction } from "@reduxjs/toolkit";
import type { ChannelStatus } from "@/channel/config";

export const channelStatusChanged = createAction<ChannelStatus>("corvel/channel/STATUS_CHANGED");
