using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>What a player sees after a match before the results: the change of the rank, then the experience.</summary>
public static class ResultSequence
{
    const float QuietMusic = .8f;

    /// <summary>The player's volume while the music is quieter; null otherwise.</summary>
    static float? _volume;

    public static IEnumerator Play()
    {
        CityRoleCamera.Instance?.SetCameraStatByName("GeneralUIScene", true);
        CitySceneManager.Instance.DestoryAllPlayerModels();
        Quieten();
        CMatch.ReqCancelMatch();
        if (TeamManager.Instance.HasTeam)
            TeamManager.Instance.ReqTeamReady(false);
        if (PvpStatusManager.Instance.ShowSettlement())
        {
            UIHallSettlement.OpenUI();
            yield return UIHallSettlement.Closing();
        }
        if (PvpStatusManager.Instance.ShowLevelUp())
        {
            UIHallLevelUp.OpenUI();
            yield return UIHallLevelUp.Closing();
        }
        End();
    }

    /// <summary>Undoes everything, however the player has left.</summary>
    public static void End()
    {
        UIHallSettlement.DestroyInstance();
        UIHallLevelUp.DestroyInstance();
        if (_volume is { } volume && AudioManager.HasInstance)
            AudioManager.Instance.BgmVolume = volume;
        _volume = null;
    }

    static void Quieten()
    {
        if (_volume != null || !AudioManager.HasInstance)
            return;
        _volume = AudioManager.Instance.BgmVolume;
        AudioManager.Instance.BgmVolume *= QuietMusic;
    }
}
