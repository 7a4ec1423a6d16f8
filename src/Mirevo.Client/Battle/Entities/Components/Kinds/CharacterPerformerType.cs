/*
 * Marks an entity by kind; there is no value to read or compare.
 */
namespace Mirevo.Client.Battle;

public struct CharacterPerformerType : IEntityData;
