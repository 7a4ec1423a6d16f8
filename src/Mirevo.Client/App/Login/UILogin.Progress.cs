/*
 * Shows progress reports in one text and one bar, and tells the background whether progress is
 * visible. The reports go through ShowProcess, which drops the prompt, turns the bar on and calls
 * _OnUpdateProgressStateChange. ShowLoginPrompt writes a text without the bar and leaves the
 * background alone. It keeps the function behind the text in _prompt, so that RefreshLanguage can
 * build the text again.
 */
using System.Globalization;

namespace Mirevo.Client.App;

/// <summary>Progress of the login, as a text and a bar.</summary>
public partial class UILogin
{
    const double Megabyte = 1 << 20;

    public Node ObjProcess;
    [Optional] public Node? ObjImgProcess;
    [Optional] public Node? ObjImgAni;
    public Image ImgProcess;
    public Text TxtProcess;

    Func<string>? _prompt;

    public void ShowProcess(bool bShow)
    {
        // Otherwise a change of language would write the old prompt over the progress text.
        _prompt = null;
        ObjProcess.SetActive(bShow);
        ShowBar(bShow);
        if (!bShow)
            ImgProcess.FillAmount = 0;
        _OnUpdateProgressStateChange(bShow, false);
    }

    /// <summary>A text without a bar.</summary>
    /// <param name="bIos">Also shown on iOS, whose shop forbids texts about updates.</param>
    public void ShowLoginPrompt(string prompt, bool bIos) => ShowLoginPrompt(() => prompt, bIos);

    /// <param name="prompt">Called again when the language changes.</param>
    public void ShowLoginPrompt(Func<string> prompt, bool bIos)
    {
        ObjProcess.SetActive(true);
        ShowBar(false);
        // On iOS a forbidden text becomes an empty one, which also replaces whatever stood there
        // before.
        _prompt = bIos || Utility.CurDeviceType != (int)PLATFORMTYPE.Ios ? prompt : static () => "";
        TxtProcess.Content = _prompt();
    }

    public void OnResourceExtract(long total, long extract, bool finish) => ShowFiles("Login_17", "Login_18", total, extract, finish);

    public void OnResourceCombine(long total, long extract, bool finish) => ShowFiles("Login_63", "Login_18", total, extract, finish);

    public void OnResourceFix(long total, long extract, bool finish) => ShowFiles("Login_67", "Login_68", total, extract, finish);

    public void OnApkUpdate(eResUpdateState state, ulong total, ulong cur)
    {
        ShowProcess(true);
        if (state == eResUpdateState.Downloading)
        {
            // With an unknown size the old text stays and the bar is empty; Percent would divide
            // by zero.
            if (total != 0)
                TxtProcess.Content = Localization.GetText("Login_20", Percent((long)total, (long)cur));
            ImgProcess.FillAmount = total == 0 ? 0 : (float)(cur / (double)total);
        }
        else if (KeyOf(state) is { } key)
            TxtProcess.Content = Localization.GetText(key);
    }

    public void OnResourceUpdate(eResUpdateState state, long total, long cur)
    {
        ShowProcess(true);
        switch (state)
        {
            case eResUpdateState.Checking:
                TxtProcess.Content = Localization.GetText("Login_25");
                break;
            case eResUpdateState.Downloading:
                if (total >= 1)
                    TxtProcess.Content = Localization.GetText("Login_27", $"{Megabytes(cur)}M/{Megabytes(total)}M");
                ImgProcess.FillAmount = Share(total, cur);
                break;
            case eResUpdateState.Finish:
                // Reads the resource version again, since the update may have changed it.
                RefreshVersion();
                break;
            case eResUpdateState.ListFileFailed:
                TxtProcess.Content = Localization.GetText("Login_26");
                // The login stops here, so the buttons return to let the player try again.
                ShowLoginButton(true);
                break;
        }
    }

    /// <param name="process">0 to 1.</param>
    public void OnReadyToMain(float process, string text)
    {
        ShowProcess(true);
        ImgProcess.FillAmount = process;
        TxtProcess.Content = text;
    }

    void ShowFiles(string running, string done, long total, long extract, bool finish)
    {
        if (finish)
        {
            // Has to come first, because it hides the node and clears _prompt, both of which
            // ShowLoginPrompt then sets.
            ShowProcess(false);
            ShowLoginPrompt(() => Localization.GetText(done), false);
            return;
        }
        ShowProcess(true);
        if (total >= 1)
            TxtProcess.Content = Localization.GetText(running, Percent(total, extract));
        ImgProcess.FillAmount = Share(total, extract);
    }

    void ShowBar(bool show)
    {
        ObjImgProcess?.SetActive(show);
        ObjImgAni?.SetActive(show);
    }

    /// <summary>
    /// Null stands for a state without a text of its own; the previous text then stays.
    /// </summary>
    static string? KeyOf(eResUpdateState state) => state switch
    {
        eResUpdateState.Checking => "Login_19",
        eResUpdateState.CheckApk => "Login_21",
        eResUpdateState.CheckApkSuccess => "Login_23",
        eResUpdateState.CheckApkFailed => "Login_22",
        eResUpdateState.InstallApk => "Login_24",
        _ => null,
    };

    /// <summary>
    /// Divides as double, since whole numbers would give 0 until the end: 5 of 20 gives 0.25. An
    /// unknown total gives an empty bar.
    /// </summary>
    static float Share(long total, long done) => total < 1 ? 0 : (float)(done / (double)total);

    /// <summary>
    /// Needs a total of at least 1, which the callers check. It rounds down, so 199 of 200 gives
    /// 99% and 100% appears only when all is done.
    /// </summary>
    static string Percent(long total, long done) => $"{done * 100 / total}%";

    /// <summary>
    /// 1572864 bytes give "1.5", with a point in every language; whole numbers have no decimals.
    /// </summary>
    static string Megabytes(long bytes) => (bytes / Megabyte).ToString("0.##", CultureInfo.InvariantCulture);
}
