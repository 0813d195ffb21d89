/** The requests of the home service, as the app sends them and the simulated home answers them. */
export const homeRequests = {
  inviteUserToHome: "POST home/owner/:ownerId/home/:homeId/invitation/send",
  revokeInvite: "DELETE home/owner/:ownerId/invitation/:inviteId",
  removeUser: "DELETE home/owner/:removerUserId/home/:homeId/user/:userId",
  addExternalUser: "POST home/home/:homeId/add-external-user",
  fetchCircles: "GET home/home/:homeId/circles",
  updateCircles: "PUT home/home/:homeId/circles",
  updatePermissions: "PUT home/home/:homeId/usertype",
  renameHome: "PUT home/home/:homeId/name",
  leaveHome: "DELETE home/home/:homeId/user/:userId",
  setPinForUser: "PUT home/home/:homeId/user/:userId/pin",
  getUserAccess: "GET home/home/:homeId/access",
  getHomeDetails: "GET home/user/:userId/home/:homeId",
  getHomePictureUploadUrl: "GET home/user/:userId/home/:homeId/picture/upload",
  deleteHomePicture: "DELETE home/home/:homeId/picture",
  getHomeProfile: "GET home/home/:homeId/profile",
  updateHomeProfile: "PUT home/home/:homeId/profile",
  getNotificationSettings: "GET home/owner/:ownerId/home/:homeId/notification-channels",
  saveNotificationSettings: "PUT home/owner/:ownerId/home/:homeId/notification-channels",
  getHomeNotifierSettings: "GET home-notifier/home/:homeId/message-type/:messageType/notification-channels",
  saveHomeNotifierSettings: "PUT home-notifier/home/:homeId/message-type/:messageType/notification-channels",
} as const;
export type HomeRequestName = keyof typeof homeRequests;
