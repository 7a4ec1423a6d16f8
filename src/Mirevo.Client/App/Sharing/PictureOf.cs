namespace Mirevo.Client.App;

/// <summary>A shared picture about one thing. Without it there is nothing to share.</summary>
public abstract class PictureOf<T> : UIAttach, IPictureOfSomething
{
    public bool IsAbout(object? data) => data is T;

    public sealed override void InitUI(object? arg = null)
    {
        if (arg is T thing)
            Fill(thing);
    }

    protected abstract void Fill(T thing);
}

interface IPictureOfSomething
{
    bool IsAbout(object? data);
}
