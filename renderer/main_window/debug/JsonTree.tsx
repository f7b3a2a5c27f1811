/*
 * Shows a value as a tree of rows. A plain object at the root is spread into one row per field,
 * and anything else becomes a single node. TreeNode prints a leaf as text and gives a branch a
 * button that opens it. Children are worked out only while their parent is open, so a deep or even
 * circular value costs little until someone opens it.
 */
import { cn } from '@app/ui/cn';
import { isPlainObject } from '@common/collections/isPlainObject';
import { ChevronRight } from 'lucide-react';
import { useState } from 'react';

const INDENT_PX = 12;
/**
 * Room for the chevron and its margin. A leaf has no chevron and adds this instead, so that its
 * text lines up with that of the branches: at level 2 it is indented by 2 × 12 + 14 = 38 px.
 */
const CHEVRON_PX = 14;

/** Any value, to be opened level by level. */
export function JsonTree({ value }: { value: unknown }) {
  // An empty object at the root passes this line and yields no rows at all.
  if (!isPlainObject(value)) return <TreeNode value={value} level={0} />;
  return Object.entries(value).map(([name, field]) => (
    <TreeNode key={name} name={name} value={field} level={0} />
  ));
}

interface TreeNodeProps {
  name?: string;
  value: unknown;
  level: number;
}

function TreeNode({ name, value, level }: TreeNodeProps) {
  // It must stand above the early return for leaves, because a value may change between leaf and
  // branch and hooks have to run in the same order on each render.
  const [isOpen, setIsOpen] = useState(false);
  const label = name !== undefined && <span className="text-muted-foreground">{name}: </span>;
  if (!hasInside(value)) {
    const { text, className } = describeLeaf(value);
    return (
      <div className="truncate" style={{ paddingLeft: level * INDENT_PX + CHEVRON_PX }}>
        {label}
        <span className={className}>{text}</span>
      </div>
    );
  }
  return (
    <>
      <button
        type="button"
        aria-expanded={isOpen}
        className="flex w-full items-center text-left hover:bg-accent"
        style={{ paddingLeft: level * INDENT_PX }}
        onClick={() => setIsOpen(!isOpen)}
      >
        <ChevronRight
          className={cn('mr-0.5 size-3 shrink-0 transition-transform', isOpen && 'rotate-90')}
        />
        <span className="truncate">
          {label}
          {previewOf(value)}
        </span>
      </button>
      {isOpen &&
        childrenOf(value).map(([childName, child]) => (
          <TreeNode key={childName} name={childName} value={child} level={level + 1} />
        ))}
    </>
  );
}

/** Lists of coordinates are long, and not worth opening. */
function hasInside(value: unknown): value is object {
  // An empty object or array still counts as a branch, and opens to nothing.
  return isPlainObject(value) || (Array.isArray(value) && !isCoordinateList(value));
}

function childrenOf(value: object): [name: string, value: unknown][] {
  // Array entries are named by their index in brackets, which also gives them unique React keys.
  return Array.isArray(value)
    ? value.map((entry, index) => [`[${index}]`, entry])
    : Object.entries(value);
}

function previewOf(value: object): string {
  if (Array.isArray(value)) return `Array(${value.length})`;
  const names = Object.keys(value);
  const first = names.slice(0, 3).join(', ');
  // The count comes first, then up to three names: an object with the keys a, b, c and d reads
  // "{4} a, b, c, …".
  return `{${names.length}} ${first}${names.length > 3 ? ', …' : ''}`;
}

function describeLeaf(value: unknown): { text: string; className: string } {
  // This has to come before the switch, where an array would fall to the default and print all its
  // numbers.
  if (isCoordinateList(value)) return { text: `${value.length} coords`, className: '' };
  switch (typeof value) {
    case 'string':
      return { text: `"${value}"`, className: 'text-success' };
    case 'number':
      return { text: String(value), className: 'text-warning' };
    case 'boolean':
      return { text: String(value), className: 'text-info' };
    default:
      // Takes in null and undefined, which String turns into their names.
      return { text: String(value), className: 'text-muted-foreground' };
  }
}

/**
 * True for two or more entries of two or three numbers each. [[8, 47], [9, 48]] passes, but the
 * single pair [8, 47] doesn't, since its entries are no arrays. In a list of such lists the outer
 * array can be opened, and each inner one is a leaf.
 */
function isCoordinateList(value: unknown): value is number[][] {
  return (
    Array.isArray(value) &&
    value.length >= 2 &&
    value.every(
      (entry) =>
        Array.isArray(entry) &&
        (entry.length === 2 || entry.length === 3) &&
        entry.every((part) => typeof part === 'number'),
    )
  );
}
