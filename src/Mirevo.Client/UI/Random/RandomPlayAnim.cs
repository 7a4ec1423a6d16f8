namespace Mirevo.Client.UI;

/// <summary>Plays a clip repeatedly, with random pauses.</summary>
public class RandomPlayAnim : Component
{
    [Optional] public ClipPlayer? Anim;

    /// <summary>Seconds between two plays.</summary>
    public float DelayMin = 1, DelayMax = 5;

    bool _play;

    public void SetPlay(bool play)
    {
        if (play == _play)
            return;
        _play = play;
        if (play)
            PlayLater();
        else
            CancelCalls(DoPlay);
    }

    protected override void HookEnable() => SetPlay(true);

    protected override void HookDisable() => SetPlay(false);

    void DoPlay()
    {
        if (Anim != null)
            Anim.Play();
        PlayLater();
    }

    void PlayLater() => CallLater(DoPlay, DelayMin + (DelayMax - DelayMin) * System.Random.Shared.NextSingle());
}
