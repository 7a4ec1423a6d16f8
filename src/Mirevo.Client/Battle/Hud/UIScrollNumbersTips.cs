using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>A counter with rolling digits, and a line below with the possible winnings.</summary>
public class UIScrollNumbersTips : Component
{
    /// <summary>In seconds. Tolerance for comparing times.</summary>
    const float Tolerance = .001f;

    /// <summary>The digits, starting with the last one.</summary>
    public List<TextGraphic> Numbers = [];

    /// <summary>A second text for each digit, which rolls in.</summary>
    public List<TextGraphic> UnactiveNumbers = [];

    [Optional] public TextGraphic? EstimatedIncome;

    /// <summary>Seconds until the new number is reached, and for each step.</summary>
    [Authored] float _duration = 3, _rollingDuration = .1f;

    /// <summary>Each digit starts this many seconds later than the one after it.</summary>
    [Authored] float _delay = .01f;

    readonly List<Tween> _tweener = [];
    Vector2 _numberSize;
    int _curNumber, _fromNumber, _toNumber;

    /// <summary>Change per step. Negative if the number decreases.</summary>
    int _speed;

    Routine? _rolling;
    bool _isJumping;

    public void Initialize()
    {
        _numberSize = Numbers[0].RectNode.Rect.Size;
        FreshUI();
    }

    /// <summary>Shows the pot of the running match and what the player would currently win.</summary>
    public void FreshUI()
    {
        var match = BattleLogicHelper.Context;
        if (match.swigCPtr == 0)
            return;
        FreshEst(BattleLogicHelper.HostPlayer?.playerCPPCore.current_win_ttq ?? 0);
        Change(_toNumber, match.jackpot);
    }

    public void FreshEst(int estimatedincome)
    {
        if (EstimatedIncome != null)
            EstimatedIncome.Content = Localization.GetFact("MoneyBattle_des_2", Math.Max(0, estimatedincome));
    }

    /// <summary>Rolls to a number. If it is already rolling in that direction, continues from the current number.</summary>
    public void Change(int from, int to)
    {
        if (!IsActive)
        {
            SetNumber(_curNumber = _fromNumber = _toNumber = to, isTween: false);
            return;
        }
        if (_isJumping && to == _toNumber && from == _fromNumber)
            return;
        var goesOn = _isJumping && from == _toNumber && Math.Sign(to - from) == Math.Sign(_speed);
        if (!goesOn)
            _curNumber = _fromNumber = from;
        _toNumber = to;
        var way = to - _fromNumber;
        _speed = (int)MathF.Ceiling(way / (_duration / _rollingDuration));
        if (_speed == 0)
            _speed = Math.Sign(way);
        SetNumber(_curNumber, isTween: false);
        StopRoutine(_rolling);
        _isJumping = true;
        _rolling = StartRoutine(Roll());
    }

    public void SetNumber(int v, bool isTween)
    {
        foreach (var tween in _tweener)
            tween.Complete();
        _tweener.Clear();
        for (var (i, rest) = (0, Math.Abs(v)); i < Numbers.Count; i++, rest /= 10)
            if (isTween)
                RollDigit(i, Utility.ToCachedString(rest % 10));
            else
                Numbers[i].Content = Utility.ToCachedString(rest % 10);
    }

    /// <summary>Stops rolling when hidden.</summary>
    protected override void HookDisable()
    {
        if (!_isJumping)
            return;
        _isJumping = false;
        SetNumber(_curNumber = _toNumber, isTween: false);
    }

    /// <summary>Slow frames don't make the animation longer.</summary>
    IEnumerator Roll()
    {
        for (var next = Time.Now + _rollingDuration; _curNumber != _toNumber; next += _rollingDuration)
        {
            while (Time.Now < next - Tolerance)
                yield return null;
            var number = _curNumber + _speed;
            _curNumber = _speed > 0 ? Math.Min(number, _toNumber) : Math.Max(number, _toNumber);
            SetNumber(_curNumber, isTween: true);
        }
        _isJumping = false;
    }

    /// <summary>Digits of an increasing number come from below.</summary>
    void RollDigit(int place, string digit)
    {
        var (shown, next) = (Numbers[place], UnactiveNumbers[place]);
        var away = _speed > 0 ? _numberSize.Y : -_numberSize.Y;
        next.Content = digit;
        next.RectNode.AnchoredPosition = new Vector2(shown.RectNode.AnchoredPosition.X, -away);
        shown.RectNode.AnchoredPosition = shown.RectNode.AnchoredPosition with { Y = 0 };
        if (digit == shown.Content)
            return;
        var (wait, time) = (_delay * place, Math.Max(0, _rollingDuration - _delay * place));
        _tweener.Add(Tween.MoveAnchoredY(shown.RectNode, away, time).SetDelay(wait));
        _tweener.Add(Tween.MoveAnchoredY(next.RectNode, 0, time).SetDelay(wait));
        (Numbers[place], UnactiveNumbers[place]) = (next, shown);
    }
}
