/*
 * Shows legacy form items around inputs in their plain, successful and failed looks. Each input is
 * wrapped in Field, which keeps its text.
 */
import { useState } from 'react';
import { FormItem, Input, type InputProps } from '@/legacy-uikit';

export function InputSection() {
  return (
    <>
      <FormItem
        skipHorizontalPadding
        title="Recipient"
        indicator="Required"
        description="A name or an address."
      >
        <Field withPasteButton label="Address or name" />
      </FormItem>
      <FormItem skipHorizontalPadding>
        <Field
          multiline
          isSuccessful
          label="Address"
          initial="UQD2NmD_lH5f5u1Kj3KfGyTvhZSX0Eg6qp2a5IQUKXxOG21n"
        />
      </FormItem>
      <FormItem skipHorizontalPadding>
        <Field isFailed placeholder="Word" initial="abandonn" />
      </FormItem>
      <FormItem skipHorizontalPadding>
        <Field placeholder="Name" />
      </FormItem>
    </>
  );
}

/**
 * Holds the text, so the fields can be typed in independently. The initial text counts only on the
 * first render. Value and onChangeText come after the spread and so win over any passed in.
 */
function Field({ initial = '', ...props }: InputProps & { initial?: string }) {
  const [value, setValue] = useState(initial);
  return <Input {...props} value={value} onChangeText={setValue} />;
}
