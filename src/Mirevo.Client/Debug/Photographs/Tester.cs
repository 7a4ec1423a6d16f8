using System.Collections;

namespace Mirevo.Client.Debug;

/// <summary>Photographs a part of the game for those who review its art. Derived classes are found automatically.</summary>
[TypeRegister(typeof(Tester), ignoreThisType: true)]
public class Tester
{
    public static readonly List<Tester> AllTesters =
        [.. TypeFactory.GetTypes(typeof(Tester)).Select(static type => (Tester)TypeFactory.CreateInstance(type)!)];

    /// <summary>Each pixel of the window becomes a square of pixels.</summary>
    const int Magnified = 3;

    const int Quality = 100;

    /// <summary>Seconds until the tools are gone from the screen.</summary>
    internal const float Vanishing = .2f;

    static Routine? _running;

    public string Group => "";

    public string DefaltSaveDirectory => Utility.PersistentDataPath + "/Test";

    /// <summary>Caption of its page in the menu; null for none.</summary>
    public virtual string? MenuName => null;

    /// <returns>Null if there is none.</returns>
    public static T? Get<T>() where T : Tester => AllTesters.OfType<T>().FirstOrDefault();

    /// <summary>Takes all photographs. Escape gives up.</summary>
    /// <param name="group">Only these testers; null for all.</param>
    public static void TestAll(string? group) => Begin(Run(group));

    /// <summary>One large picture of what can be seen now.</summary>
    public static void Screenshot() => Begin(TakeScreenshot());

    /// <summary>What developers see is no part of pictures.</summary>
    internal static Staging WithoutTools()
    {
        var stage = new Staging(Time.Scale);
        foreach (var panel in DebugPanel.All)
            stage.Hide(panel.Node);
        stage.SwitchOff(Scenes.Get<DebugGUI>());
        stage.SwitchOff(BackKey.Instance);
        return stage;
    }

    public virtual IEnumerator ProcessTest()
    {
        yield break;
    }

    /// <param name="savePath">Within <see cref="DefaltSaveDirectory"/>. It comes from tables, in which names may have colons.</param>
    /// <param name="hight">Three times as large as the screen.</param>
    public virtual IEnumerator SaveScreen(string savePath, bool hight)
    {
        yield return null;
        if (!SafePath.TryJoin(DefaltSaveDirectory, savePath.Replace(':', '_'), out var file))
        {
            Log.Error($"The picture '{savePath}' would lie outside {DefaltSaveDirectory}.");
            yield break;
        }
        try
        {
            if (hight)
            {
                Screen.Magnify(Magnified);
                yield return null;
            }
            yield return Wait.EndOfFrame;
            Utility.SafeWriteAllBytes(file, Screen.Capture().ToJpeg(Quality));
        }
        finally
        {
            if (hight)
                Screen.Magnify(1);
        }
        yield return null;
    }

    public virtual void DrawMenu() { }

    public void ClearAllPopups() => PopupManager.Instance.ClosePopup();

    /// <summary>A picture of what was built up, and room for the next.</summary>
    /// <param name="name">With its folder, without ending.</param>
    protected IEnumerator Photograph(string name)
    {
        yield return SaveScreen(name + ".jpg", hight: false);
        yield return MemoryControlSystem.Instance.ForceUnloadAndWait();
    }

    static void Begin(IEnumerator steps)
    {
        if (_running is { IsOver: false })
            return;
        _running = Scheduler.Instance.StartRoutine(steps);
        Scheduler.Instance.StartRoutine(StopOnEscape(_running));
    }

    static IEnumerator StopOnEscape(Routine? run)
    {
        while (run is { IsOver: false })
        {
            var isGivenUp = Input.WasPressed(KeyCode.Escape);
            yield return null; // windows hear of the key again when it is over
            if (isGivenUp)
                run.Stop();
        }
    }

    static IEnumerator Run(string? group)
    {
        using var stage = WithoutTools();
        foreach (var tester in AllTesters)
            if (group == null || group == tester.Group)
                yield return tester.ProcessTest();
    }

    static IEnumerator TakeScreenshot()
    {
        using var stage = WithoutTools();
        yield return Wait.RealSeconds(Vanishing);
        yield return AllTesters[0].SaveScreen($"Screenshot/{DateTime.UtcNow.Ticks}.jpg", hight: true);
        yield return MemoryControlSystem.Instance.ForceUnloadAndWait();
    }
}
