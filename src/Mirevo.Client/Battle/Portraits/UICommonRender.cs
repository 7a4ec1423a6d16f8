using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>
/// Takes pictures of figures that can be kept: <see cref="CreateRenderEnv"/>, then as many as needed, then <see cref="DestoryRenderEnv"/>.
/// Who gets a picture destroys it. For living figures in windows there is <see cref="FigureSlot"/>.
/// </summary>
public class UICommonRender : Component
{
    /// <summary>Twice as wide as high, with the figure in the middle and nothing behind it.</summary>
    public const string Portraits = "UI_Portrait";

    const string Scenes = "Scene/Templates/";

    /// <summary>Until a new figure has taken its pose and its effects have begun.</summary>
    const float SettlingTime = .11f;

    readonly Queue<RenderInfoNode> _cacheList = [];
    Node? _sceneInst, _playerRoot, _chessRoot;
    Camera? _renderCamera;
    Routine? _renderRoutine;
    int _renderSize;

    readonly record struct RenderInfoNode(RenderShowNode Shown, Action<Texture>? Texture, Action<Target>? Rt);

    /// <param name="sceneName">A backdrop with a camera and nodes called "RolePos" and "ChessPos". The lobby keeps its own.</param>
    /// <param name="renderSize">Height of the pictures in pixels.</param>
    /// <param name="renderRt">Whether the pictures will be asked for as targets.</param>
    public void CreateRenderEnv(string? sceneName, int renderSize, bool renderRt)
    {
        if (sceneName == null || _sceneInst != null)
            return;
        SceneSettingCache.ForceFlag = true; // the air around us stays as it is
        _sceneInst = SceneObjectPoolMgr.Alloc(Scenes + sceneName);
        if (_sceneInst == null)
        {
            SceneSettingCache.ForceFlag = false;
            return;
        }
        _sceneInst.LocalPosition = SceneObjectPoolMgr.GetPool(Scenes + sceneName).OriginTransform!.LocalPosition;
        (_playerRoot, _chessRoot) = (Find(_sceneInst, "RolePos"), Find(_sceneInst, "ChessPos"));
        (_renderCamera, _renderSize) = (_sceneInst.GetBelow<Camera>(), renderSize);
        if (_renderCamera == null)
            return;
        _renderCamera.Enabled = false; // it only looks when it is asked to
        if (!renderRt && renderSize > 0)
            _renderCamera.Target = NewTarget();
    }

    /// <summary>Pictures that are still wanted will not be taken.</summary>
    public void DestoryRenderEnv()
    {
        ClearRender();
        if (_sceneInst == null)
            return;
        SceneSettingCache.ForceFlag = false;
        _renderCamera?.Target.DestroyNow();
        _sceneInst.DestroyNow();
        (_sceneInst, _playerRoot, _chessRoot, _renderCamera) = (null, null, null, null);
    }

    /// <summary>One after the other, each when its figure has taken its pose.</summary>
    public void AsyncRenderTexture(RenderShowNode shown, Action<Texture> done) => Ask(new RenderInfoNode(shown, done, null));

    /// <inheritdoc cref="AsyncRenderTexture"/>
    public void AsyncRenderRt(RenderShowNode shown, Action<Target> done) => Ask(new RenderInfoNode(shown, null, done));

    /// <summary>At once, in the pose that the figure begins with. Null without a camera.</summary>
    public Texture? SyncRenderTexture(RenderShowNode shown) => Take(shown, RenderGoTexture);

    /// <inheritdoc cref="SyncRenderTexture"/>
    public Target? SyncRenderRt(RenderShowNode shown) => Take(shown, RenderToRt);

    protected override void HookDestroy() => DestoryRenderEnv();

    static Node? Find(Node node, string name)
    {
        if (node.Name.StartsWith(name, StringComparison.Ordinal))
            return node;
        foreach (var child in node.Children)
            if (Find(child, name) is { } found)
                return found;
        return null;
    }

    Node? RootFor(RenderShowNode shown) => shown is RenderPlayerNode ? _playerRoot : _chessRoot;

    Target NewTarget() => new(2 * _renderSize, _renderSize) { Name = "portrait" };

    void Ask(RenderInfoNode wish)
    {
        _cacheList.Enqueue(wish);
        if (_renderRoutine is null or { IsOver: true })
            _renderRoutine = Scheduler.Instance.StartRoutine(RenderCacheList());
    }

    IEnumerator RenderCacheList()
    {
        while (_renderCamera != null && _cacheList.Count > 0)
        {
            yield return null;
            var (shown, texture, rt) = _cacheList.Dequeue();
            try
            {
                shown.ShowRender(RootFor(shown)!);
                yield return Wait.Seconds(SettlingTime);
                shown.CloseTrail();
                yield return null;
                if (texture != null && RenderGoTexture() is { } picture)
                    texture(picture);
                if (rt != null && RenderToRt() is { } target)
                    rt(target);
            }
            finally
            {
                shown.DestroyRender();
            }
        }
        _cacheList.Clear();
    }

    void ClearRender()
    {
        Scheduler.Instance.StopRoutine(ref _renderRoutine);
        _cacheList.Clear();
    }

    T? Take<T>(RenderShowNode shown, Func<T?> take) where T : Texture
    {
        if (RootFor(shown) is not { } root)
            return null;
        shown.ShowRender(root);
        try { return take(); }
        finally { shown.DestroyRender(); }
    }

    Texture? RenderGoTexture()
    {
        if (_renderCamera?.Target is not { } target)
            return null;
        _renderCamera.Draw();
        return new Texture(target.Read(), "portrait");
    }

    Target? RenderToRt()
    {
        if (_renderCamera == null || _renderSize == 0)
            return null;
        var (before, picture) = (_renderCamera.Target, NewTarget());
        _renderCamera.Target = picture;
        _renderCamera.Draw();
        _renderCamera.Target = before;
        return picture;
    }
}
