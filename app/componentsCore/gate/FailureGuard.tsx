import { Component, type ErrorInfo, type ReactNode } from "react";
import { logAnything } from "@/logging/logAnything";

type FailureGuardProps = {
  /** Names the place in the log. */
  name: string;
  /** What the content is about. When it changes, the content is drawn again. */
  subject?: unknown;
  /** Draws a replacement for the failed content. Without it, nothing is shown. */
  renderFailure?: (retry: () => void) => ReactNode;
  children: ReactNode;
};

/** If its content throws while it is drawn, the rest of the screen stays. */
export class FailureGuard extends Component<FailureGuardProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  state = { hasFailed: false };

  componentDidCatch(err: unknown, { componentStack }: ErrorInfo) {
    logAnything("UNEXPECTED_EVENT", {
      action: "FailureGuard",
      msg: "Cannot be drawn",
      err,
      info: { name: this.props.name, within: componentStack?.slice(0, 500) },
    });
  }

  componentDidUpdate({ subject }: FailureGuardProps) {
    if (this.state.hasFailed && subject !== this.props.subject) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { renderFailure, children } = this.props;
    return this.state.hasFailed ? renderFailure?.(this.retry) : children;
  }
}
