/**
 * The data that a feature keeps for each customer, operator, account or bank, created at the first use:
 * `const tarjetas = stateOf((cliente: Cliente) => [...])`, then `tarjetas(usuario.cliente)`.
 * Each bank has its own data, so other features and tests can import the function.
 */
export function stateOf<Owner extends object, State>(create: (owner: Owner) => State): (owner: Owner) => State {
  const states = new WeakMap<Owner, State>();
  return (owner) => {
    if (!states.has(owner)) states.set(owner, create(owner));
    return states.get(owner)!;
  };
}
