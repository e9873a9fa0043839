import { constructorParametersDownlevelTransform } from '@angular/compiler-cli/private/tooling';
import ts from 'typescript';

const SIGNALS = /import \{[^}]*\b(input|output|model|viewChild|viewChildren|contentChild|contentChildren)\b[^}]*\} from '@angular\/core'/;

/**
 * Adds decorators to `input()` and similar functions. Builds that compile components in the browser can't find them otherwise;
 * the production build can.
 */
export function declareSignals(code: string, path: string): string {
  if (!SIGNALS.test(code)) return code;
  const file = ts.createSourceFile(path, code, ts.ScriptTarget.ES2022, true);
  const host = { ...ts.createCompilerHost({}), getSourceFile: (name: string) => (name === path ? file : undefined) };
  const program = ts.createProgram([path], { noLib: true, noResolve: true }, host);
  const { transformed } = ts.transform(file, [constructorParametersDownlevelTransform(program)]);
  return ts.createPrinter().printFile(transformed[0]);
}
