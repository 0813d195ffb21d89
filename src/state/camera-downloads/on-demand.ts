import { downloadEvent, eventDownloadFailed } from "@/state/cameras/actions";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";

export default {
  key: "cameraDownloadSagas",
  answers: [
    orElse(downloadEvent, (error, { payload: { id, cameraId, eventId } }) =>
      eventDownloadFailed({ id, cameraId, eventId, error, isTold: true }),
    ),
  ],
  load: async () => (await import("./workflows")).cameraDownloadSagas,
} satisfies WorkflowsOnDemand;
