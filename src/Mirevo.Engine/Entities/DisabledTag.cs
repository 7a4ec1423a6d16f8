namespace Mirevo.Engine;

/// <summary>Hides an entity from every query that does not ask for it.</summary>
public struct DisabledTag : IEntityData;
