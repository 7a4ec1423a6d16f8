namespace Mirevo.Client.Framework;

// Non-generic versions, so that components can store them.

public class BoolCallback : SerializableCallback<bool>;

public class IntCallback : SerializableCallback<int>;

public class UintCallback : SerializableCallback<uint>;

public class LongCallback : SerializableCallback<long>;

public class UlongCallback : SerializableCallback<ulong>;

public class FloatCallback : SerializableCallback<float>;

public class DoubleCallback : SerializableCallback<double>;

public class StringCallback : SerializableCallback<string>;

public class ObjectCallback : SerializableCallback<object>;

public class EngineObjectCallback : SerializableCallback<EngineObject>;

public class IntIntCallback : SerializableCallback<int, int>;
