namespace Mirevo.Client.Assets;

public partial class SceneObjectPool
{
    /// <summary>Loads the template if necessary.</summary>
    /// <returns>False if it doesn't exist.</returns>
    public bool CheckTemplate()
    {
        if (!TemplateInited)
            InitTemplate(EngineResLoader.LoadAsset(LoadKey));
        return _template != null;
    }

    /// <summary>Starts loading the template if necessary.</summary>
    /// <returns>False while it is loading.</returns>
    public bool CheckTemplateLoadAsync()
    {
        if (TemplateInited)
            return true;
        if (_resHandle == null)
        {
            _resHandle = EngineResLoader.LoadAssetAsync<Node>(LoadKey);
            _resHandle.IncRef(); // keeps it from being unloaded before it is used
        }
        if (_resHandle.IsLoading)
            return false;
        InitTemplate(_resHandle.Asset as Node);
        return true;
    }

    public void InitTemplate(Node? template)
    {
        _template = template;
        TemplateInited = true;
        ReleaseHandle();
    }

    /// <summary>Frees objects that haven't been used for a while. Pools that often ran out of objects keep them longer.</summary>
    /// <param name="freeTimeCheck">Seconds until unused objects are destroyed.</param>
    /// <param name="unloadTimeCheck">Seconds until the template is unloaded too.</param>
    /// <returns>Number of destroyed objects.</returns>
    public int DoAutoFree(float freeTimeCheck, float unloadTimeCheck, int maxFreeCnt)
    {
        if (!TemplateInited)
            return 0;
        var isUsing = CheckIsUsing();
        var idle = (float)Time.Real - _lasActiionTime;
        if (_allocCnt >= 1)
            idle = idle * _allocCnt / (_allocCnt + 2 * _allocMissCnt);
        if (idle <= freeTimeCheck)
            return 0;
        if (_freeObjQueue.Count > 0)
        {
            var count = Math.Min(_freeObjQueue.Count / 2 + 1, maxFreeCnt);
            AutoFreeNodes(count);
            return count;
        }
        if (idle <= unloadTimeCheck || isUsing)
            return 0;
        Clear();
        return 1;
    }

    public void AutoFreeNodes(int count)
    {
        for (; count > 0 && _freeObjQueue.Count > 0; count--)
            Discard(_freeObjQueue.PopLast());
    }

    /// <summary>Destroys unused objects, and forgets the template and all objects in use.</summary>
    public void Clear()
    {
        AutoFreeNodes(_freeObjQueue.Count);
        _usingObjQueue.DeepClear();
        _template = null;
        TemplateInited = false;
        (_allocCnt, _allocMissCnt) = (0, 0);
        ReleaseHandle();
    }

    void ReleaseHandle()
    {
        _resHandle?.DecRef();
        _resHandle = null;
    }
}
