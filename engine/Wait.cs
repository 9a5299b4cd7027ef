namespace Engine; public abstract class Wait {}
