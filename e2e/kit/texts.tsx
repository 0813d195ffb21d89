import * as content from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Title } from "@/components/text/title-block";
import * as texts from "@/theme/text";
import { Sample } from "./sample";

const title = { id: "kit.title", defaultMessage: "Title" };
const bold = { id: "kit.bold", defaultMessage: "One word is **bold**" };
const link = { id: "kit.text-link", defaultMessage: "Some words **lead on**" };
const { Title: ContentTitle, SubTitle, LargeBodyText, BodyText, BoldBodyText, UnderlinedBodyText } = content;
const contentTexts = { ContentTitle, SubTitle, LargeBodyText, BodyText, BoldBodyText, UnderlinedBodyText };

export const TextsSection = () => (
  <>
    <Sample of={texts}>
      {Object.entries(texts)
        .filter(([name]) => /^Text(Regular|Medium|Bold)\d/.test(name))
        .map(([name, member]) => {
          const Member = member as typeof texts.TextRegular1;
          return <Member key={name}>{name}</Member>;
        })}
    </Sample>
    <Sample of={Title}>
      <Title>{title}</Title>
    </Sample>
    <Sample of={content}>
      {Object.entries(contentTexts).map(([name, Member]) => (
        <Member key={name}>{name}</Member>
      ))}
    </Sample>
    <Sample of={TextWithBold}>
      <TextWithBold message={bold} />
    </Sample>
    <Sample of={TextWithLink}>
      <TextWithLink message={link} onPress={() => {}} />
    </Sample>
  </>
);
