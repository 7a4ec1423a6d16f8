namespace Mirevo.Client.Lobby;

/// <summary>Small pictures that float along a line one after another, in an endless loop.</summary>
public class CityObjectMoveY : Component
{
    /// <summary>Seconds for the whole way; 0 stops all movement.</summary>
    public float duration = 1;

    public RectNode TransStarte, TransEnd;
    public RectNode[] Gos = [];

    public bool automatedShow = true;

    public bool AutomatedShow
    {
        get => automatedShow;
        set
        {
            automatedShow = value;
            if (value)
                ShowGo();
        }
    }

    protected override void HookWake()
    {
        if (!automatedShow)
            return;
        Scheduler.Instance.AddLoopTask(OnUpdate, -1, 0, 0);
        ShowGo();
    }

    protected override void HookDestroy()
    {
        Scheduler.Instance.RemoveTask(OnUpdate);
        foreach (var picture in Gos)
            Utility.SetActive(picture, false);
    }

    void ShowGo()
    {
        foreach (var picture in Gos)
            Utility.SetActive(picture, true);
    }

    void OnUpdate()
    {
        if (!automatedShow || duration <= 0)
            return;
        var (start, end) = (TransStarte.LocalPosition, TransEnd.LocalPosition);
        for (var i = 0; i < Gos.Length; i++)
        {
            if (!Gos[i].ActiveInTree)
                continue;
            var share = Time.Real / duration + (double)i / Gos.Length;
            Gos[i].LocalPosition = Vector3.Lerp(start, end, (float)(share - Math.Floor(share)));
        }
    }
}
