import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "@/state/security/people-actions";

const failPIN = () => actions.receivePINError({ reason: "UNEXPECTED" });

export default {
  key: "securityPeopleSagas",
  answers: [
    orElse(actions.getPeople, (error) => actions.receivePeopleError({ error })),
    orElse(actions.fetchExistingPINS, (error) => actions.existingPINSFetched({ existingPINs: [], error })),
    orElse(actions.setPINForUser, failPIN),
    orElse(actions.inviteUser, failPIN),
    orElse(actions.addExternalUser, failPIN),
    orElse(actions.savePinSchedule, () => actions.pinScheduleSaved()),
    actions.receiveToken,
    orElse(actions.revokeInvite, (error, { payload }) => {
      payload.finish(error);
      return actions.invitationRevokedError({ error });
    }),
    orElse(actions.removeUser, (error) => actions.userRemoved({ error })),
    orElse(actions.changeUserType, () => actions.userTypeChanged()),
    orElse(actions.finishArrival, () => actions.userTypeChanged()),
    orElse(actions.uploadProfilePicture, () => actions.resetProfilePictureUpload()),
    orElse(actions.uploadHomeUserPicture, () => actions.resetHomePictureUpload()),
    orElse(actions.deleteHomeUserPicture, () => actions.resetHomePictureUpload()),
  ],
  load: async () => (await import("./workflows")).securityPeopleSagas,
} satisfies WorkflowsOnDemand;
