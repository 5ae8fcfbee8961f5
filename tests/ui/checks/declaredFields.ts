import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { type ESTree, parseSync } from 'vite';
import { Component } from '#engine/Component';

interface ClassSource {
  file: string;
  base: string;
  /** The required fields that have no initialiser, with their type names. */
  open: { field: string; type: string }[];
}

const FILLED_BY_LAYOUTS = ['Node', 'Component', 'Prefab', 'SpriteFrame'];

/**
 * Types are erased at run time, so the fields that a component expects from its layout are read from its
 * source.
 */
export class DeclaredFields {
  private readonly classes = new Map<string, ClassSource[]>();

  constructor(...folders: string[]) {
    for (const folder of folders) {
      for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
        if (name.endsWith('.ts')) this.read(resolve(join(folder, name)));
      }
    }
  }

  /** Returns the node, widget, prefab and picture fields that a component declares but that are unset. */
  async missingIn(component: Component): Promise<string[]> {
    const missing: string[] = [];
    for (let type = component.constructor; type !== Component; type = Object.getPrototypeOf(type)) {
      const open = (await this.sourceOf(type))?.open ?? [];
      for (const { field, type: kind } of open) {
        if (this.isWidget(kind) && Reflect.get(component, field) == null)
          missing.push(`${type.name}.${field}`);
      }
    }
    return missing;
  }

  /** Several classes may share a name, so find the module that exports this exact class. */
  private async sourceOf(type: { name: string }): Promise<ClassSource | undefined> {
    const sources = this.classes.get(type.name) ?? [];
    if (sources.length < 2) return sources[0];
    for (const source of sources) if ((await import(source.file))[type.name] === type) return source;
    return undefined;
  }

  private isWidget(name: string, seen: readonly string[] = []): boolean {
    if (FILLED_BY_LAYOUTS.includes(name)) return true;
    if (seen.includes(name)) return false;
    return (this.classes.get(name) ?? []).some(({ base }) => this.isWidget(base, [...seen, name]));
  }

  private read(file: string): void {
    const code = readFileSync(file, 'utf8');
    if (!/\bclass \w+.* extends /.test(code)) return;
    for (const statement of parseSync(file, code).program.body) {
      const found = statement.type === 'ExportNamedDeclaration' ? statement.declaration : statement;
      if (found?.type !== 'ClassDeclaration' || found.superClass?.type !== 'Identifier') continue;
      const source = { file, base: found.superClass.name, open: openFields(found, code) };
      this.classes.set(found.id!.name, [...(this.classes.get(found.id!.name) ?? []), source]);
    }
  }
}

function openFields(found: ESTree.Class, code: string): ClassSource['open'] {
  const isAssigned = (field: string) => new RegExp(`this\\.${field} (\\?\\?|\\|\\|)?= `).test(code);
  return found.body.body.flatMap((member) => {
    if (member.type !== 'PropertyDefinition' || member.key.type !== 'Identifier') return [];
    const hasValue = member.value && member.value.type !== 'TSNonNullExpression';
    if (hasValue || member.optional || member.static || member.declare) return [];
    const type = nameOf(member.typeAnnotation?.typeAnnotation);
    return type && !isAssigned(member.key.name) ? [{ field: member.key.name, type }] : [];
  });
}

/** "Label" for `Label` and `readonly Label[]`; `undefined` for a union, which marks the field as optional. */
function nameOf(type: ESTree.TSType | undefined): string | undefined {
  if (type?.type === 'TSTypeOperator') return nameOf(type.typeAnnotation);
  if (type?.type === 'TSArrayType') return nameOf(type.elementType);
  return type?.type === 'TSTypeReference' && type.typeName.type === 'Identifier'
    ? type.typeName.name
    : undefined;
}
