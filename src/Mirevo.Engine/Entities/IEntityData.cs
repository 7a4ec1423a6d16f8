namespace Mirevo.Engine;

/// <summary>Data of an entity: a struct of fixed size, or one without fields that only marks.</summary>
public interface IEntityData;

/// <summary>Data that outlives its entity, until somebody removes it.</summary>
public interface IStateData : IEntityData;
