import { StyleSheet, View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { CachedImage } from "@/components/cached-image/cached-image";
import { TextMedium1, TextMedium5 } from "@/theme/text";
import { theme } from "@/theme/theme";
import defaultProfile from "./default-profile.svg";
import { initialOf } from "./initial";

export interface Profile {
  imageUrl?: string;
  /** The version of the picture. */
  etag?: string;
  name?: string;
  /** The diameter. */
  size?: number;
}

const SIZE = 56;
const SIZE_IN_SET = 32;

const circle = (size: number) => [
  styleFor("width", size),
  styleFor("height", size),
  styleFor("borderRadius", size / 2),
];

/** The initial of a name on a disc. It is only looked at: a screen reader has the name beside it. */
export const AcronymProfile = ({ name, size = SIZE }: { name: string; size?: number }) => (
  <View aria-hidden style={[styles.fallback, circle(size)]}>
    <TextMedium5 allowResize={false} style={[styles.fallbackText, size < SIZE && styles.smallText]}>
      {initialOf(name)}
    </TextMedium5>
  </View>
);

/** A person: the picture, or the initial of who has none. */
export function ProfileThumbnail({ imageUrl, etag, name, size = SIZE }: Profile) {
  if (!imageUrl && name && initialOf(name)) return <AcronymProfile name={name} size={size} />;
  return <CachedImage uri={imageUrl} etag={etag} fallback={defaultProfile} style={circle(size)} />;
}

/** Several people: the first, and over it the second or how many more there are. */
export function ProfileThumbnailSet({ profiles }: { profiles: readonly Profile[] }) {
  const [first, second] = profiles;
  if (!first) return null;
  if (!second) return <ProfileThumbnail {...first} />;
  const others = `+${profiles.length - 1}`;
  return (
    <View style={styles.set}>
      <ProfileThumbnail {...first} size={SIZE_IN_SET} />
      <View style={styles.second}>
        {profiles.length === 2 ? (
          <ProfileThumbnail {...second} size={SIZE_IN_SET} />
        ) : (
          <View style={[styles.remaining, circle(SIZE_IN_SET)]}>
            <TextMedium1 allowResize={false}>{others}</TextMedium1>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fallback: { alignItems: "center", justifyContent: "center", backgroundColor: theme.colors.evening },
  fallbackText: { color: theme.colors.white },
  smallText: { fontSize: 16, lineHeight: 22 },
  set: { width: 56, height: 32 },
  second: { position: "absolute", left: 24 },
  remaining: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: theme.colors.white,
    backgroundColor: theme.colors.chalk,
  },
});
