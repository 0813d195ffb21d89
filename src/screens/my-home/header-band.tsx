import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SwooshMask } from "@/components/hero/swoosh-mask";
import { IPHONEX_MARGIN } from "@/components/layout/safe-view";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { BAND_HEIGHT } from "@/parts/pictures/header-image";
import { size, theme } from "@/theme/theme";

export const PROFILE_IMAGE_SIZE = 80;
const MENU_TOP = 240;
/** What the band has below the header. */
export const PHOTO_HEIGHT = BAND_HEIGHT + IPHONEX_MARGIN - HEADER_HEIGHT;

interface WrapperProps {
  children?: ReactNode;
}

export const Container = ({ children }: WrapperProps) => <View style={styles.container}>{children}</View>;

/** What the band shows below the header. */
export const SwoosWrapper = ({ children }: WrapperProps) => (
  <View style={styles.swoosWrapper}>{children}</View>
);

export const HeaderWrapper = ({ children }: WrapperProps) => (
  <View style={styles.headerWrapper}>{children}</View>
);

/** The band behind the top of the page, as high as that is. It reaches under what the phone shows there. */
export const ImageWrapper = ({ children }: WrapperProps) => (
  <View style={styles.imageWrapper}>
    {children}
    <SwooshMask />
  </View>
);

/** What stands below the band. It scrolls over it, as far as the header. */
export const MenuWrapper = ({ children }: WrapperProps) => <View style={styles.menuWrapper}>{children}</View>;

/** The home's photo as a circle, or its initial. */
export const HomeImage = (
  home: Pick<ComponentProps<typeof ProfileThumbnail>, "imageUrl" | "etag" | "name">,
) => (
  <View style={styles.homeImage}>
    <ProfileThumbnail {...home} size={PROFILE_IMAGE_SIZE} />
  </View>
);

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: theme.colors.white },
  swoosWrapper: { width: "100%", height: PHOTO_HEIGHT, alignItems: "center" },
  headerWrapper: { zIndex: 10, alignSelf: "flex-start", width: "100%" },
  imageWrapper: {
    position: "absolute",
    top: IPHONEX_MARGIN,
    bottom: 0,
    width: "100%",
    backgroundColor: theme.colors.slate,
    zIndex: -1,
  },
  menuWrapper: { marginTop: MENU_TOP - HEADER_HEIGHT, backgroundColor: theme.colors.white },
  homeImage: { marginVertical: size.ss6 },
});
