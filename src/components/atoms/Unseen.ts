import { styled } from '../styled';

/** A text that is only read aloud. It stands where there is nothing to read on the screen, or only a colour tells. */
export const Unseen = styled.span`
  position: absolute;
  width: 1px;
  height: 1px;
  margin: -1px;
  overflow: hidden;
  clip-path: inset(50%);
  white-space: nowrap;
`;
