/*
 * Tag without fields: only its presence on an entity says anything.
 */
namespace Mirevo.Client.Battle;

public struct EffectLoadComplete : IEntityData;
