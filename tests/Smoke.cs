public class Smoke { [Fact] public void Runs() { } }
