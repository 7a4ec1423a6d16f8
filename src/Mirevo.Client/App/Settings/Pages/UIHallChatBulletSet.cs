namespace Mirevo.Client.App;

/// <summary>Options for comments that fly across the screen.</summary>
[ResourceConfig(resKey)]
public class UIHallChatBulletSet : UISettingPage
{
    public const string resKey = "UI/Templates/Hall/Setting/UIHallChatBulletSet";

    /// <summary>Defaults if the player hasn't customised them.</summary>
    const float Position = 0, Density = .5f;

    static readonly (string Name, Func<bool> Get, Action<bool> Set)[] _options =
    [
        ("allBullet", () => Settings.allBullet, value => Settings.allBullet = value),
        ("systemBullet", () => Settings.systemBullet, value => Settings.systemBullet = value),
        ("fightBullet", () => Settings.fightBullet, value => Settings.fightBullet = value),
        ("privateBullet", () => Settings.privateBullet, value => Settings.privateBullet = value),
        ("showBullet", () => Settings.halfBullet, value => Settings.halfBullet = value),
    ];

    readonly List<SwitchButton> _switches = [];
    [Authored] SwitchButton _bulletControl;
    [Authored] TabButtonGroup _spectatorBullet;
    [Authored] Slider _bulletPosition, _bulletDense;

    /// <summary>The sliders are being set by code, not by the player.</summary>
    bool _isSettingUp;

    public override uint param => AttachTab.UIHallChatBulletSet;

    static GameSettings Settings => GameSettings.Instance;

    public static UIHallChatBulletSet? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallChatBulletSet;

    public override void OnTemplateWake()
    {
        var links = Get<UILink>()!;
        foreach (var (name, _, set) in _options)
        {
            _switches.Add(links.Get<SwitchButton>(name));
            Wire(_switches[^1], state => set(state == 1));
        }
        Wire(_bulletControl, ClickBulletControlBtn);
        Wire(_spectatorBullet, ClickSpectatorBulletBtn);
        _bulletPosition.OnChanged.Add(value => OnSlide(() => Settings.bulletPositionAdjust = value));
        _bulletDense.OnChanged.Add(value => OnSlide(() => Settings.bulletDenseAdjust = value));
    }

    protected override void Show()
    {
        for (var i = 0; i < _options.Length; i++)
            _switches[i].CurState = _options[i].Get() ? 1 : 0;
        _bulletControl.CurState = Settings.manuallyBullet ? 1 : 0;
        _spectatorBullet.CurIndex = Settings.spectatorBullet;
        if (Settings.manuallyBullet)
            SetUp(Settings.bulletPositionAdjust / Settings.bulletPositionMax, Settings.bulletDenseAdjust / Settings.bulletDenseMax);
        else
            SetUp(Position, Density);
    }

    void ClickBulletControlBtn(int state)
    {
        Settings.manuallyBullet = state == 1;
        if (state == 0)
            SetUp(Position, Density);
    }

    void ClickSpectatorBulletBtn(int index) => Settings.spectatorBullet = _spectatorBullet.CurIndex = index;

    /// <summary>Moving a slider also enables custom values.</summary>
    void OnSlide(Action store)
    {
        store();
        if (!_isSettingUp)
            _bulletControl.CurState = 1;
    }

    void SetUp(float position, float density)
    {
        _isSettingUp = true;
        (_bulletPosition.Value, _bulletDense.Value) = (position, density);
        // A slider that already has this value raises no event.
        (Settings.bulletPositionAdjust, Settings.bulletDenseAdjust) = (position, density);
        _isSettingUp = false;
    }
}
