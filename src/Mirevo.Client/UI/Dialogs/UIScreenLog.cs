namespace Mirevo.Client.UI;

/// <summary>An on-screen log for testers, which is also written to a file.</summary>
[ResourceConfig("UI/Templates/Common/UIScreenLog"), AutoCreateSingleton]
public class UIScreenLog : TemplateSingleton<UIScreenLog>
{
    const int MaxLine = 120;
    const string LOG_OUTPUT_PATH = "/log/";

    public ScrollView SRTxt;
    public Text Txt, BtnPauseTxt, BtnHideTxt;

    /// <summary>The parents of the buttons and of the text.</summary>
    public Node BtnCanvas, TxtCanvas;

    readonly Queue<string> _lines = [];
    bool _dirty;
    string _fullPath = "";
    StreamWriter? _streamWriter;

    /// <summary>The tester has closed the log. New lines are only written to the file.</summary>
    public static bool Disabled { get; set; }

    /// <summary>Stops updating the text. New lines appear once it continues.</summary>
    public bool Paused { get; set; }

    public bool Hidden { get; set; }

    public static void Log(object? message)
    {
        if (message is null || Instance is not { } overlay)
            return;
        var text = message.ToString() ?? "";
        overlay.Write(text);
        if (!Disabled)
            overlay.Add(text);
    }

    public static void Clear()
    {
        if (Disabled || Instance is not { } overlay)
            return;
        overlay._lines.Clear();
        overlay._dirty = true;
    }

    public void OnClickClose()
    {
        Disabled = true;
        DestroyInstance();
    }

    public void OnClickPauseResume()
    {
        Paused = !Paused;
        BtnPauseTxt.Content = Paused ? "▶" : "||";
        _dirty |= !Paused;
    }

    public void OnClickShowHide()
    {
        Hidden = !Hidden;
        BtnHideTxt.Content = Hidden ? "▲" : "▼";
        TxtCanvas.SetActive(!Hidden && _lines.Count > 0);
    }

    protected override void Initialize()
    {
        Hidden = true;
        _fullPath = $"{Utility.CachePath}{LOG_OUTPUT_PATH}{Util.GetSvrDateTime():yyyyMMdd-hh_mm_ss}.txt";
    }

    protected override void Uninitialize() => _streamWriter?.Dispose();

    protected override void HookLateUpdate()
    {
        BtnCanvas.SetActive(_lines.Count > 0);
        if (!_dirty)
            return;
        _dirty = false;
        Txt.Content = string.Concat(_lines.Select(line => line + "\n"));
        TxtCanvas.SetActive(!Hidden && _lines.Count > 0);
        SRTxt.NormalizedPosition = Vector2.Zero;
    }

    /// <summary>The file may have been deleted in the meantime. Lines that can't be written are still shown.</summary>
    void Write(string text)
    {
        try
        {
            if (_streamWriter is null || !File.Exists(_fullPath))
            {
                _streamWriter?.Dispose();
                _streamWriter = null;
                Utility.EnsureParentFolder(_fullPath);
                _streamWriter = new StreamWriter(_fullPath, append: true) { AutoFlush = true };
            }
            _streamWriter.WriteLine(text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"The log file {_fullPath} can't be written: {exception.Message}");
        }
    }

    void Add(string text)
    {
        foreach (var line in text.Split('\n'))
            _lines.Enqueue(line);
        while (_lines.Count >= MaxLine)
            _lines.Dequeue();
        _dirty |= !Paused;
    }
}
