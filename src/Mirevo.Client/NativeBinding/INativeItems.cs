namespace Mirevo.Client.NativeBinding;

/// <summary>Common interface of native vectors and fixed arrays.</summary>
interface INativeItems<T>
{
    int Count { get; }
    T getitem(int index);
    T getitemcopy(int index);
    void setitem(int index, T value);
}
