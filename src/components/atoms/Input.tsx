/*
 * Draws an input as wide as its parent and without an outline, of type text unless told otherwise.
 */
import type { ComponentProps } from 'react';
import { styled } from '../styled';

const Control = styled.input`
  width: 100%;
  outline: none;
`;

type InputProps = ComponentProps<typeof Control> & { readonly type?: 'text' | 'select' | 'number' };

export const Input = ({ type = 'text', ...others }: InputProps) => <Control type={type} {...others} />;
