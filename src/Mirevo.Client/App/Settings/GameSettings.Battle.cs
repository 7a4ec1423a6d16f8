namespace Mirevo.Client.App;

/// <summary>What a battle shows and how it is played.</summary>
public partial class GameSettings
{
    /// <summary>In pixels.</summary>
    public float MaxNotchWidthLimit = 120;

    /// <summary>Options stored on the server, by <see cref="BattleParamType"/>.</summary>
    public IDictionary<uint, uint> BattleSettings = new Dictionary<uint, uint>();

    public event Action<BattleParamType, uint>? OnBattleSettingChange;

    public readonly Signal<bool> StarOnSetChangeCallback = new();
    public readonly Signal<bool> ZoomScreenOnChangeCallback = new();
    public readonly Signal<bool> AutoScreenZoomInChangeCallback = new();
    public readonly Signal<bool> MoveChessOnChangeCallback = new();
    public readonly Signal<bool> RecommendOnChangeCallback = new();
    public readonly Signal<bool> ScreenEffectChangeCallback = new();
    public readonly Signal<bool> ScreenShakeChangeCallback = new();
    public readonly Signal<bool> MatchScreenShakeChangeCallback = new();
    public readonly Signal AutoBattleEquipChangeCallback = new();
    public readonly Signal AutoBattlePositionChangeCallback = new();
    public readonly Signal<bool> AchromatopsiaOnChangeCallback = new();
    public readonly Signal<bool> DpsShowPanelCallback = new();
    public readonly Signal<bool> SellPosCallBack = new();
    public readonly Signal<bool> GreenLineOpenCallBack = new();
    public readonly Signal<bool> ChessmanInfoChangeCallback = new();
    public readonly Signal<bool> BattleTipsSetChangeCallback = new();
    public readonly Signal<float> BattleNotchAdjustCallback = new();

    public bool MoveStickMovable { get => Get(true); set => Set(value); }

    /// <summary>Stars over the pieces.</summary>
    public bool StarOn { get => Get(true); set => Set(value, StarOnSetChangeCallback); }

    public bool ZoomScreenOn { get => Get(false); set => Set(value, ZoomScreenOnChangeCallback); }

    /// <summary>True stops the camera from zooming in automatically.</summary>
    public bool AutoScreenZoomIn { get => Get(false); set => Set(value, AutoScreenZoomInChangeCallback); }

    /// <summary>Pressing the ground moves the player's avatar there.</summary>
    public bool MoveChessClickOn { get => Get(true); set => Set(value, MoveChessOnChangeCallback); }

    /// <summary>The shop marks pieces that suit the line-up.</summary>
    public bool RecommendClickOn { get => Get(true); set => Set(value, RecommendOnChangeCallback); }

    /// <summary>The view follows the fight to another player's board.</summary>
    public bool AutoSwitchScene { get => Get(true); set => Set(value); }

    public bool ScreenEffectClickOn { get => Get(true); set => Set(value, ScreenEffectChangeCallback); }

    public bool ScreenShakeClickOn { get => Get(true); set => Set(value, ScreenShakeChangeCallback); }

    /// <summary>The device shakes when a match is found.</summary>
    public bool MatchScreenShakeClickOn { get => Get(false); set => Set(value, MatchScreenShakeChangeCallback); }

    public bool AutoBattleEquip
    {
        get => Get(true, "AutoBattleEquipClickOn");
        set => SetNow(value, AutoBattleEquipChangeCallback, "AutoBattleEquipClickOn");
    }

    public bool AutoBattlePosition
    {
        get => Get(true, "AutoBattlePositionClickOn");
        set => SetNow(value, AutoBattlePositionChangeCallback, "AutoBattlePositionClickOn");
    }

    /// <summary>The computer plays for the player.</summary>
    public bool AutoBattleTrust { get => Get(false, "AutoBattleTrustClickOn"); set => SetNow(value, key: "AutoBattleTrustClickOn"); }

    /// <summary>Colour-blind mode.</summary>
    public bool AchromatopsiaOn { get => Get(false); set => Set(value, AchromatopsiaOnChangeCallback); }

    /// <summary>The list of damage opens when a fight begins.</summary>
    public bool DpsOn { get => Get(true); set => Set(value, DpsShowPanelCallback); }

    /// <summary>The sell area is on the right instead of the left.</summary>
    public bool SellPosOn { get => Get(false); set => Set(value, SellPosCallBack); }

    /// <summary>A line shows where a dragged piece will land.</summary>
    public bool GreenLineOpenOn { get => Get(true); set => Set(value, GreenLineOpenCallBack); }

    public bool ChessmanInfoOn { get => Get(true); set => Set(value, ChessmanInfoChangeCallback); }

    public bool BattleTipsOn { get => Get(true); set => Set(value, BattleTipsSetChangeCallback); }

    /// <summary>
    /// Returns the margin at the sides of the screen in pixels, but is set as a fraction of <see cref="MaxNotchWidthLimit"/>.
    /// </summary>
    public float BattleNotchAdjust
    {
        get => Math.Clamp(Prefs.Has(nameof(BattleNotchAdjust))
            ? Prefs.GetFloat(nameof(BattleNotchAdjust)) : AppUtil.GetNotchHeight() * (Screen.Height / 750f),
            0, MaxNotchWidthLimit);
        set
        {
            var pixels = MaxNotchWidthLimit * value;
            Prefs.SetFloat(nameof(BattleNotchAdjust), pixels);
            BattleNotchAdjustCallback.Invoke(pixels);
        }
    }

    public void SetBattleSetting(BattleParamType settingItem, uint settingValue)
    {
        BattleSettings[(uint)settingItem] = settingValue;
        OnBattleSettingChange?.Invoke(settingItem, settingValue);
    }
}
