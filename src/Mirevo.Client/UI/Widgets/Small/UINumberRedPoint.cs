namespace Mirevo.Client.UI;

/// <summary>A red dot with a number.</summary>
public class UINumberRedPoint : Component
{
    [Optional] public Node? Node_;
    [Optional] public TextGraphic? TxtNumber;

    /// <summary>Returns the number.</summary>
    public IntCallback? Callback;

    /// <summary>Seconds between updates. With 0, it only updates when it appears.</summary>
    public float Itvl;

    /// <summary>Higher numbers are shown as this one.</summary>
    public int MaxNumber = 99;

    bool _hasFailed;

    public void Refresh()
    {
        if (Node_ == null)
            return;
        var count = Count();
        Node_.SetActive(count >= 1);
        if (count >= 1 && TxtNumber != null)
            TxtNumber.Content = $"{Math.Min(count, MaxNumber)}";
    }

    protected override void HookEnable()
    {
        Refresh();
        if (Itvl > .001f)
            Repeat(Refresh, Itvl, Itvl);
    }

    int Count()
    {
        try
        {
            return Callback?.Invoke() ?? 0;
        }
        catch (Exception exception)
        {
            if (!_hasFailed)
                LogHandler.Instance.AddException(exception);
            _hasFailed = true;
            return 0;
        }
    }
}
