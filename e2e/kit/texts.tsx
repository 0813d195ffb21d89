import { View } from "react-native";
import { Title } from "@/components/text/title-block";
import * as texts from "@/theme/text";

const title = { id: "kit.title", defaultMessage: "Title" };

/** Every text member, by its name. */
export const TextsSection = () => (
  <View>
    <Title>{title}</Title>
    {Object.entries(texts)
      .filter(([name]) => /^Text(Regular|Medium|Bold)\d/.test(name))
      .map(([name, member]) => {
        const Member = member as typeof texts.TextRegular1;
        return <Member key={name}>{name}</Member>;
      })}
  </View>
);
