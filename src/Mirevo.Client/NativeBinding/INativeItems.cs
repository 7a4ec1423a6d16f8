namespace Mirevo.Client.NativeBinding;

/// <summary>What vectors and fixed arrays of the modules have in common.</summary>
interface INativeItems<T>
{
    int Count { get; }
    T getitem(int index);
    T getitemcopy(int index);
    void setitem(int index, T value);
}
