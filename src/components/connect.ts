import { type InferableComponentEnhancerWithProps, legacy_connect } from 'react-redux';
import { isEqual } from '~/lib/equality';
import type { Dispatch } from '~/store/shared/requests';

type StateMapping = (state: never, ownProps: never) => object;

/** What a mapping gives, or what the mapping that it makes gives. */
type PropsOf<Mapping> = Mapping extends (...values: never) => infer Result
  ? Result extends (state: never) => infer Props
    ? Props
    : Result
  : unknown;

type OwnPropsOf<Mapping> = Mapping extends (state: never, ownProps: infer OwnProps) => unknown
  ? [OwnProps] extends [never]
    ? unknown
    : OwnProps
  : unknown;

/**
 * Binds a component to the store. It renders again only when what `mapStateToProps` gives has really changed: two
 * results of equal content count as one, so a mapping may build its lists and records anew on every call.
 *
 * A mapping that takes the component's own props as well must not give them a default: it would count as one without.
 * One that returns a function is asked once for each instance, and that function is the instance's mapping.
 *
 * @example
 * export const BalanceContainer = connect(
 *   (state: RootState, { assetId }: { assetId: string }) => ({ balance: getBalance(state, assetId) }),
 *   (dispatch) => ({ onBack: () => dispatch(popPage()) }),
 * )(Balance);
 */
export const connect = <
  Mapping extends StateMapping,
  DispatchProps extends object = object,
  OwnProps = OwnPropsOf<Mapping>,
  Merged = PropsOf<Mapping> & DispatchProps,
>(
  mapStateToProps?: Mapping | null,
  mapDispatchToProps?: ((dispatch: Dispatch, ownProps: OwnProps) => DispatchProps) | null,
  mergeProps?:
    | ((stateProps: PropsOf<Mapping>, dispatchProps: DispatchProps, ownProps: OwnProps) => Merged)
    | null,
  options?: { readonly areStatePropsEqual?: (next: object, previous: object) => boolean },
): InferableComponentEnhancerWithProps<Merged, OwnPropsOf<Mapping> & OwnProps> =>
  legacy_connect(mapStateToProps as never, (mapDispatchToProps ?? noDispatch) as never, mergeProps as never, {
    areStatePropsEqual: isEqual,
    ...options,
  }) as never;

const noDispatch = () => ({});
