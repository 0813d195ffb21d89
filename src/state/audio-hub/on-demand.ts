import type { WorkflowsOnDemand } from "@/state/feature-workflows";
import { deleteQuentaEvent, flagQuentaMedia, getAudioData } from "./actions";

export default {
  key: "quentaSagas",
  answers: [getAudioData, flagQuentaMedia, deleteQuentaEvent],
  load: async () => (await import("./workflows")).quentaSagas,
} satisfies WorkflowsOnDemand;
