namespace Mirevo.Client.Economy;

/// <summary>A digit that rolls to the next one like the wheel of a counter.</summary>
public class ScoreboardItem : Component
{
    const int Digits = 10;

    /// <summary>The digit that is shown, and the one that follows it.</summary>
    public Text TemplateTxt_1, TemplateTxt_2;

    /// <summary>Has both, one above the other.</summary>
    public RectNode Content;

    int _curNumber, _desNumber, _direction = 1;
    float _switchTime, _currentTime;

    float Height => RectNode.Rect.Height;

    /// <summary>Steps from one digit to another in a direction.</summary>
    public static int StepsBetween(int from, int to, bool byIncreasing) => ((to - from) * (byIncreasing ? 1 : -1) + Digits) % Digits;

    public void SetNumber(int number, float time, bool byIncreasing)
    {
        if (number == _desNumber)
            return;
        (_desNumber, _direction, _currentTime) = (number, byIncreasing ? 1 : -1, 0);
        if (time <= 0)
            _curNumber = number;
        else
            _switchTime = time / Math.Max(1, StepsBetween(_curNumber, number, byIncreasing));
        Place(0);
    }

    protected override void HookEnable() => Place(0);

    protected override void HookUpdate()
    {
        if (_curNumber == _desNumber)
            return;
        _currentTime += Time.Delta;
        if (_currentTime >= _switchTime)
            (_currentTime, _curNumber) = (0, (_curNumber + _direction + Digits) % Digits);
        Place(_currentTime / _switchTime);
    }

    /// <param name="part">How far the next digit has come.</param>
    void Place(float part)
    {
        TemplateTxt_1.Content = _curNumber.ToCachedString();
        TemplateTxt_2.Content = ((_curNumber + _direction + Digits) % Digits).ToCachedString();
        TemplateTxt_2.RectNode.AnchoredPosition = new Vector2(0, _direction * Height);
        Content.AnchoredPosition = new Vector2(0, -_direction * part * Height);
    }
}
