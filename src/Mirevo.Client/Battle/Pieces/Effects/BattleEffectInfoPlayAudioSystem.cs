/*
 * Picks visible entities that carry an effect index and have no NormalEffectPlayComplete yet,
 * plays the sound of their config row at their position and then marks them. The mark takes them
 * out of the query, which is what keeps a sound from repeating on each update.
 */
namespace Mirevo.Client.Battle;

/// <summary>Plays the sound of an effect once, when it is seen for the first time.</summary>
[BattleSystem]
public sealed class BattleEffectInfoPlayAudioSystem : EffectSystem
{
    Query _playAudioGroup = null!;

    /// <summary>Lasts until the next effect of the same entity.</summary>
    public struct NormalEffectPlayComplete : IEntityData;

    protected override void OnCreate() =>
        _playAudioGroup = Find().With<VisibleState>().Any<EffectInfoConfigIndex, NormalEffectInfoData>()
        .Without<RemoveState, NormalEffectPlayComplete>().Build();

    protected override void OnUpdate()
    {
        // Without an audio manager nothing is marked, so the entities wait for a later update.
        if (_playAudioGroup.IsEmpty || AudioManager.Instance is not { } audio)
            return;
        foreach (var entity in _playAudioGroup.Each())
        {
            // The query asks for either component, so when the first is missing the second must be
            // there.
            var index = Entities.TryGet<EffectInfoConfigIndex>(entity, out var row)
                ? row.configIndex : Entities.Get<NormalEffectInfoData>(entity).configIndex;
            var place = Entities.Has<BuffPerformerType>(entity) ? EffectOwners.CarrierOf(entity, Entities) : entity;
            if (EffectInfoRow.TryGet(index, out var info) && !string.IsNullOrEmpty(info.Files.AudioAsset)
                && Entities.TryGet<Position>(place, out var position))
                audio.PlaySound(info.Files.AudioAsset, position.position, 1, AudioGroupType.Effect);
            // Set even if there was no sound or no position, or the entity would be looked at
            // again on each update.
            Entities.Add<NormalEffectPlayComplete>(entity);
        }
    }
}
