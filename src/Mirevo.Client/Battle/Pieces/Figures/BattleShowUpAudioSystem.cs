namespace Mirevo.Client.Battle;

/// <summary>A piece that has just been bought says something.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleShowUpAudioSystem : EntitySystem
{
    uint _currentAudio;

    protected override void OnUpdate()
    {
        ref var wanted = ref Entities.Singleton<PlayShowUpAudio>();
        if (!Entities.TryGet<SinglePerformerData>(wanted.targetEntity, out var shown) || !Entities.Exists(shown.model))
            return;
        wanted.targetEntity = default;
        if (!AudioManager.HasInstance)
            return;
        if (_currentAudio != 0)
            AudioManager.Instance.StopSound(_currentAudio);
        var line = Entities.GetObject<RoleEntityPerformer>(shown.model)?.Config?.GetRandomShowUpAudio(Rand.Shared.Range(0, int.MaxValue));
        _currentAudio = string.IsNullOrEmpty(line) ? 0 : AudioManager.Instance.PlaySound(line, AudioGroupType.RoleVoice);
    }
}
