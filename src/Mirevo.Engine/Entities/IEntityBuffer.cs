namespace Mirevo.Engine;

/// <summary>Element of a list that each entity has for itself.</summary>
public interface IEntityBuffer;

/// <summary>Element of a list that outlives its entity, until somebody removes it.</summary>
public interface IStateBuffer : IEntityBuffer;
