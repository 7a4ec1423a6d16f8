namespace Mirevo.Client.Battle;

/// <summary>A match has one tune for building, and others for its fights.</summary>
sealed class MatchMusic
{
    const float FadeTime = 2;

    string _tune = "";

    public void Play(string tune)
    {
        _tune = tune;
        if (!UIBattlePlayerFinish.HasInstance) // which has a tune of its own
            GoOn();
    }

    /// <summary>Also for whoever closes the window about their end, and watches.</summary>
    public void GoOn()
    {
        if (AudioManager.HasInstance && _tune != "")
            AudioManager.Instance.SetBgmFadeInOut("Sound/Bgm:bgm_battle_" + _tune, FadeTime);
    }
}
