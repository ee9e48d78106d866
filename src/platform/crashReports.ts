export interface Breadcrumb {
  category: string;
  message: string;
  level: 'info' | 'warning';
  data?: Record<string, unknown>;
}

export interface ErrorContext {
  /** A warning for what she didn't notice. An error without one. */
  level?: 'warning' | 'error';
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}
