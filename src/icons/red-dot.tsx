import { theme } from "@/theme/theme";
import { Decorate } from "./decorate";
import type { IconType } from "./glyphs";
import { Icon } from "./icon";

/** An icon with a red dot at its upper right, which asks for the user's attention. It has its own size and colours. */
const withRedDot = (type: IconType) => () => (
  <Decorate
    view={<Icon type={type} colour={theme.colors.slate} accessible={false} />}
    withComponent={<Icon type="CIRCLE_FILLED" size="XSMALL" colour="red" accessible={false} />}
    position={{ bottom: 16, right: 0 }}
  />
);

export const LockClosedRedDot = withRedDot("LOCK_CLOSED");
export const UserProfileRedDot = withRedDot("USER_PROFILE");
