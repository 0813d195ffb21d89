import { createAction } from "@reduxjs/toolkit";

/** What the operators of the service publish when it has trouble. */
export interface OutageMessage {
  message?: string;
  title?: string;
  detail?: string;
  url?: string;
}

export const receiveServiceOutage = createAction<OutageMessage>(
  "corvel/service_outage/RECEIVE_SERVICE_OUTAGE_STATUS",
);
export const learnMoreNotification = createAction<{ title?: string; message?: string }>(
  "corvel/service_outage/LEARN_MORE_NOTIFICATION",
);
export const learnMoreExternalUrl = createAction<{ url: string }>(
  "corvel/service_outage/LEARN_MORE_EXTERNAL_URL",
);
export const serviceOutageEtag = createAction<{ etag: string }>("corvel/service_outage/SERVICE_OUTAGE_eTAG");
