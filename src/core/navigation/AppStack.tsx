import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Part, screenOf } from '../feature';
import { authRoutes } from './routes';
import { screenLayout } from './screenLayout';

const Root = createNativeStackNavigator();
const Auth = createNativeStackNavigator();

const SignedIn = () => <Part name="SignedInScreens" />;

function AuthStack() {
  return (
    <Auth.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
      {authRoutes.map((name) => (
        <Auth.Screen key={name} name={name} component={screenOf(name)} />
      ))}
    </Auth.Navigator>
  );
}

export function AppStack() {
  return (
    <Root.Navigator screenOptions={{ headerShown: false }} screenLayout={screenLayout}>
      <Root.Screen name="Auth" component={AuthStack} />
      <Root.Screen name="App" component={SignedIn} />
    </Root.Navigator>
  );
}
