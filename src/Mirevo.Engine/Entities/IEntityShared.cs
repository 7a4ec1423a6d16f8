namespace Mirevo.Engine;

/// <summary>Data that many entities tend to have in common. It is kept for each of them all the same.</summary>
public interface IEntityShared;

/// <summary>Common data that outlives its entity, until somebody removes it.</summary>
public interface IStateShared : IEntityShared;
