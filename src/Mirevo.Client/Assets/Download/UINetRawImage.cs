namespace Mirevo.Client.Assets;

/// <summary>A downloaded picture whose path is set by code.</summary>
public class UINetRawImage : NetRawImage
{
    /// <summary>Receives the file instead of the control.</summary>
    [NotAuthored] public Action<byte[]>? UserDefinedHandle;

    bool _changePicSize = true;

    /// <param name="tryUrl">Path on the content network. Setting the same one again doesn't reset the attempts.</param>
    /// <param name="changeSize">Resizes the control to fit the picture.</param>
    public void SetCDNRes(string tryUrl, Action? callBack, bool changeSize = true)
    {
        _changePicSize = changeSize;
        Show(tryUrl, callBack);
    }

    /// <inheritdoc/>
    public override void SetCDNRes(string tryUrl, string oriUrl, Action? callback, bool bSupLoc)
    {
        if (IsAddress(oriUrl))
            SetFixedCDNRes(oriUrl, callback);
        else
            base.SetCDNRes(tryUrl, oriUrl, callback, bSupLoc);
    }

    /// <param name="res">A whole address.</param>
    public void SetFixedCDNRes(string res, Action? callBack, bool changeSize = true)
    {
        _changePicSize = changeSize;
        ShowUrl(res, callBack);
    }

    /// <param name="res">A whole address or a path on the content network.</param>
    public void AutoSetCDNRes(string res, Action? callBack, bool changeSize = true)
    {
        if (IsAddress(res))
            SetFixedCDNRes(res, callBack, changeSize);
        else
            SetCDNRes(res, callBack, changeSize);
    }

    protected override bool StartsAnew(string res) => res != CDNRes;

    protected override bool TakeBytes(byte[] bytes)
    {
        UserDefinedHandle?.Invoke(bytes);
        return UserDefinedHandle != null;
    }

    protected override void Resize(Vector2 size)
    {
        if (_changePicSize)
            RectNode.SetSize(size);
        Node.SetActive(true);
    }

    protected override void HookWake()
    {
        base.HookWake();
        LoadRes();
        LoadFixedRes();
    }
}
