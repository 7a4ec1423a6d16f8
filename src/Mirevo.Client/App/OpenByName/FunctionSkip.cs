namespace Mirevo.Client.App;

/// <summary>Opens windows by name. What concerns goods is added by <c>GoodsLinks</c>.</summary>
public static partial class FunctionSkip
{
    const string SeasonWindow = "UIHallSeason", CountryWindow = "UIHallCountryLog", ProvinceWindow = "UIHallProvinceLog";

    /// <summary>Opens the window of a class. Logs unknown names.</summary>
    /// <param name="args">Passed to the window, often a page number.</param>
    public static void OpenUI(string uiName, object? args)
    {
        if (uiName == nameof(UIShareCommon))
            UIShareCommon.OpenUI(args);
        else if (!WindowRegistry.TryOpen(uiName, args))
            Log.Info("no ui by name: " + uiName);
    }

    /// <summary>Opens an entry of the toolbar. The first time, the season starts with its video.</summary>
    public static void OpenUIByDropContex(DropContex cityDropData)
    {
        if (cityDropData.uiName != SeasonWindow)
        {
            OpenUI(cityDropData.uiName, null);
            return;
        }
        var film = GameCGConfig.GetGameCGByType(GameCGConfig.GameCGType_GameSeason, bValid: true);
        if (film == null || !film.IsGameCGNeedAutoPlay())
        {
            OpenSeason();
            return;
        }
        film.SetGameCGHasAutoPlayed();
        Log.Info(film.CGPath());
        UIPopupPlayVideo.PlayVideo(film.CGPath(), onlySkip: true, OpenSeason, OpenSeason);
    }

    /// <summary>Opens the selection of countries or provinces, depending on the edition.</summary>
    public static void OpenUIByChannelConfig()
    {
        switch (GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType ?? CountryProvinceShowType.None)
        {
            case CountryProvinceShowType.Country:
                OpenUI(CountryWindow, null);
                break;
            case CountryProvinceShowType.Province:
                OpenUI(ProvinceWindow, null);
                break;
            case CountryProvinceShowType.None:
                Log.Error("This edition shows neither countries nor provinces, so there is nothing to choose. Check its ChannelConfig.");
                break;
        }
    }

    static void OpenSeason() => OpenUI(SeasonWindow, null);
}
