/*
 * Sets up a stage with its own camera, whose picture appears in View, and keeps one effect on it
 * at a time. The paths are gathered once at the start from the bundles known to ABLoaderVersion.
 * Stepping and the drop-down both end in ChangeCurrent, which swaps the effect and brings the text
 * and the drop-down in line with _current.
 */
namespace Mirevo.Client.Debug;

/// <summary>Leafs through all effects of matches.</summary>
public class EffectScenePreview : Component
{
    public const string EffectTemplatesRoot = "effect/templates";

    public Text TextCurEffect;
    public DropDown TemplatePathDropDown;

    /// <summary>Shows the effect. The camera stands far from everything else.</summary>
    public RawImage View;

    const int PictureWidth = 960, PictureHeight = 540;

    static readonly Vector3 _stage = new(0, -500, 0), _eye = new(0, 2, -6);

    Node _scene;
    ScreenShot _saver;
    Node? _effect;
    int _current;

    public List<string> TemplatePaths { get; private set; } = [];

    public void NextEffect() => ChangeCurrent(1);

    public void PrevEffect() => ChangeCurrent(-1);

    /// <summary>From the beginning.</summary>
    public void PlayEffect()
    {
        if (_effect == null)
            return;
        // Going inactive and active again restarts what begins on activation, without loading the
        // effect anew.
        _effect.SetActive(false);
        _effect.SetActive(true);
    }

    public void SavePicture() => _saver.OnUserSave();

    public void OnDropdownChangeIndex()
    {
        _current = TemplatePathDropDown.Value;
        // A step of 0 loads the entry just chosen.
        ChangeCurrent(0);
    }

    protected override void HookStart()
    {
        _scene = new Node("effect preview") { Position = _stage };
        var camera = new Node("camera", _scene) { LocalPosition = _eye }.Add<Camera>();
        camera.Node.LookAt(_stage + new Vector3(0, 1, 0));
        _saver = View.Get<ScreenShot>()!;
        // One target serves all three: the camera draws into it, View shows it and the saver takes
        // its picture from it. HookDestroy releases it.
        View.Texture = _saver.target = camera.Target = new Target(PictureWidth, PictureHeight);
        // Each path reads bundle:asset, and the ordinal order is the same under every culture.
        TemplatePaths = [
            .. ABLoaderVersion.Instance.EntryInfos.Values.Where(
                static bundle => bundle.Name.StartsWith(EffectTemplatesRoot, StringComparison.Ordinal))
            .SelectMany(static bundle => bundle.Assets.Select(asset => $"{bundle.Name}:{asset}")).Order(StringComparer.Ordinal)];
        TemplatePathDropDown.Options = TemplatePaths.ConvertAll(static path => new DropDownOption { Text = Short(path) });
        TemplatePathDropDown.OnChanged.Add(_ => OnDropdownChangeIndex());
        ChangeCurrent(0);
    }

    protected override void HookDestroy()
    {
        _saver.target.DestroyNow();
        _scene.DestroyNow();
    }

    /// <summary>
    /// Also drops the character after the root, so effect/templates/fire:spark becomes fire:spark.
    /// The filter in HookStart ensures that paths begin with the root.
    /// </summary>
    static string Short(string path) => path[(EffectTemplatesRoot.Length + 1)..];

    void ChangeCurrent(int step)
    {
        if (TemplatePaths.Count == 0)
            return;
        // Adding the count keeps a step back from going negative: of 5 paths, 0 leads back to 4,
        // and 4 leads on to 0.
        _current = (_current + step + TemplatePaths.Count) % TemplatePaths.Count;
        _effect.DestroyNow();
        _effect = ResourceManagerExt.LoadAndInstantiate(TemplatePaths[_current], _scene);
        TextCurEffect.Content = TemplatePaths[_current];
        // Without notify: false the change would call OnDropdownChangeIndex and come back here.
        TemplatePathDropDown.SetValue(_current, notify: false);
        TemplatePathDropDown.ShowValue();
    }
}
