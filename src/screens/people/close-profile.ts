import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** Closes the page about a person, whether it lies over the list of people or a link has opened it. */
export const closeProfile = () => void corvelNavigate.pop(screenIds.securityPeopleUserProfile);
