namespace Mirevo.Client.App;

/// <summary>What the player has chosen on this device.</summary>
[AutoCreateSingleton]
public class GameSettings : Singleton<GameSettings>
{
    /// <summary>Mobile data are not used for resources.</summary>
    public bool OnlyWiFi
    {
        get => Prefs.GetInt("wifi", 1) == 1;
        set
        {
            Prefs.SetInt("wifi", value ? 1 : 0);
            Prefs.Save();
        }
    }

    /// <summary>Every installation has all art.</summary>
    public bool IsAllDownLoaded
    {
        get => true;
        set { }
    }
}
