/**
 * What a feature keeps for each customer, operator, account or bank, made when it is first asked for:
 * `const tarjetas = stateOf((cliente: Cliente) => [...])`, then `tarjetas(usuario.cliente)`.
 * No two banks share any, so it can be exported to other features and to tests.
 */
export function stateOf<Owner extends object, State>(create: (owner: Owner) => State): (owner: Owner) => State {
  const states = new WeakMap<Owner, State>();
  return (owner) => {
    if (!states.has(owner)) states.set(owner, create(owner));
    return states.get(owner)!;
  };
}
