export interface Breadcrumb {
  category: string;
  message: string;
  level: 'info' | 'warning';
  data?: Record<string, unknown>;
}

export interface ErrorContext {
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
}
