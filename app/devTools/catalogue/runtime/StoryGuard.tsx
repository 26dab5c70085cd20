import { Component, type ReactNode } from "react";
import { PlioText } from "@/components/PlioText";
import { skipTr } from "@/translation/tr";

type Props = { args: object; children: ReactNode };
type State = { args?: object; failure?: string };

/**
 * Shows the reason if a story fails to draw, until its properties change. Without this the catalogue could not be used
 * any more, because it opens the last story again.
 */
export class StoryGuard extends Component<Props, State> {
  static getDerivedStateFromError = (err: unknown): State => ({ failure: String(err) });

  static getDerivedStateFromProps = ({ args }: Props, state: State): State | null =>
    args === state.args ? null : { args, failure: undefined };

  state: State = {};

  render() {
    const { failure } = this.state;
    if (failure === undefined) return this.props.children;
    return (
      <PlioText type="small" color="red" customStyle={{ padding: 16 }}>
        {skipTr(failure)}
      </PlioText>
    );
  }
}
