/*
 * Draws the icons for comparison, first three single samples and then a wrapping list. The list
 * goes through `IconType` with the `Icon` component, and after that through `allGlyphs`, where an
 * entry that is a function is called once and draws itself, while other entries are drawn on a
 * `Canvas` at each pixel size. New icon types, glyphs and sizes appear without a change here.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { allGlyphs } from "@/icons/all-glyphs";
import { BetaSticker } from "@/icons/beta-sticker";
import { Canvas } from "@/icons/canvas";
import { drawGlyph } from "@/icons/glyph";
import { IconType } from "@/icons/glyphs";
import { Icon, iconSizePx } from "@/icons/icon";
import { LockClosedRedDot, UserProfileRedDot } from "@/icons/red-dot";
import { TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Sample } from "./sample";

/**
 * `Object.keys` is typed as plain strings, so the cast brings back the size names that `Icon`
 * accepts.
 */
const sizes = Object.keys(iconSizePx) as (keyof typeof iconSizePx)[];
/**
 * Used for glyphs drawn on a `Canvas`, whose stroke is 36 divided by the size: 1.5 at 24 pixels,
 * 0.75 at 48.
 */
const colour = theme.colors.slate;

const Named = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.named}>
    <View style={styles.sizes}>{children}</View>
    <TextRegular1>{name}</TextRegular1>
  </View>
);

/** Every icon by its type, then every glyph by its name, at every size. */
export const IconsSection = () => (
  <>
    <Sample of={Icon}>
      <Icon type="HOME" />
    </Sample>
    <Sample of={BetaSticker}>
      <BetaSticker />
    </Sample>
    <Sample of={LockClosedRedDot}>
      <LockClosedRedDot />
      <UserProfileRedDot />
    </Sample>
    <View style={styles.list}>
      {Object.values(IconType).map((type) => (
        <Named key={type} name={type}>
          {sizes.map((name) => (
            <Icon key={name} type={type} size={name} />
          ))}
        </Named>
      ))}
      {Object.entries(allGlyphs).map(([name, glyph]) => (
        <Named key={name} name={name}>
          {typeof glyph === "function"
            ? glyph()
            : Object.values(iconSizePx).map((px) => (
                <Canvas key={px} size={px}>
                  {drawGlyph(glyph, { colour, strokeWidth: 36 / px })}
                </Canvas>
              ))}
        </Named>
      ))}
    </View>
  </>
);

/**
 * `flex-end` stands the different sizes of one icon on a common lower edge.
 */
const styles = StyleSheet.create({
  list: { flexDirection: "row", flexWrap: "wrap", gap: size.ss6 },
  named: { gap: size.ss2 },
  sizes: { flexDirection: "row", alignItems: "flex-end", gap: size.ss2 },
});
