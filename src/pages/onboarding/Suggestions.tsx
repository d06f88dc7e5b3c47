import { Chip } from '~/components/atoms/Chip';
import { Flex } from '~/components/atoms/Flex';
import { styled } from '~/components/styled';

const Row = styled(Flex)`
  gap: 8px;
  /* What stands below does not jump when the first word appears. */
  min-height: 24px;
  margin-bottom: 16px;
`;

type SuggestionsProps = {
  readonly words: readonly string[];
  readonly onChoose: (word: string) => void;
};

/**
 * Words to choose from while one is typed. The field keeps the focus, and the phone its keyboard. No browser translates
 * them, which would tell others what is typed.
 */
export const Suggestions = ({ words, onChoose }: SuggestionsProps) => (
  <Row direction="row" wrap="wrap" translate="no" onMouseDown={(event) => event.preventDefault()}>
    {words.map((word) => (
      <Chip key={word} className="suggestion" onClick={() => onChoose(word)}>
        {word}
      </Chip>
    ))}
  </Row>
);
