/*
 * Marks an entity as a skill object; details are in other components.
 */
namespace Mirevo.Client.Battle;

public struct SkillObjectPerformerType : IEntityData;
