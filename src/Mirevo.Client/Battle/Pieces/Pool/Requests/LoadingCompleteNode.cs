/*
 * Wraps a processor as a value, which BattlePoolResAllocateSystem stores under a handle.
 */
namespace Mirevo.Client.Battle;

public readonly record struct LoadingCompleteNode(ILoadingComplete node);
