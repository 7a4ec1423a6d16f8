namespace Mirevo.Client.Lobby;

/// <summary>Fades in a part of the results scene, slowly if a victory is celebrated.</summary>
public class UIHallSettlementScene : Component
{
    /// <summary>Delay in seconds.</summary>
    const float _waitTime = 1.5f;
    const float Near = .01f;

    static readonly PropertyId _tint = "_TintColor";

    public bool isFirstWin;
    public Material material;

    /// <summary>Progress per second, where 1 is the whole fade.</summary>
    public float ChangeSpeed = 1.3f;
    public float BeginAlpha, EndAlpha = 1;

    Color _nowColor;
    float _nowAlpha;
    bool _canChange;

    protected override void HookStart()
    {
        _nowColor = material.GetColor(_tint);
        _nowAlpha = BeginAlpha;
        CallLater(Begin, _waitTime);
        Show(isFirstWin ? BeginAlpha : EndAlpha);
    }

    protected override void HookUpdate()
    {
        if (!isFirstWin || !_canChange || _nowAlpha == EndAlpha)
            return;
        _nowAlpha += (EndAlpha - _nowAlpha) * Math.Min(1, ChangeSpeed * Time.Delta);
        if (MathF.Abs(EndAlpha - _nowAlpha) <= Near)
            _nowAlpha = EndAlpha;
        Show(_nowAlpha);
    }

    void Begin() => _canChange = true;

    void Show(float alpha) => material.Set(_tint, _nowColor.WithAlpha(alpha));
}
